import type { ComponentType, FunctionComponent } from 'react';
import type { Id } from '@/core/model/records/common';
import type { Design, MemberConfig } from '@/core/model/records/organisation';
import type { RequestFailure } from '@/platform/network/types';

/** Identity of one build: the customer organisation and the services it talks to. */
export interface BuildParameters {
  readonly _ownerMemberId?: Id;
  /** Ends in "/api/v": the request layer appends the version. */
  readonly apiUrl: string;
  readonly websocketUrl: string;
  readonly appName: string;
  readonly appFlavour: string;
  readonly appVersion: string;
  readonly environment: 'dev' | 'prod';
}

/** Look of one of the buttons between which people choose how to sign in. */
export interface LoginButtonStyle {
  readonly position?: string;
  readonly btnStyle?: { readonly backgroundColor?: string };
  readonly btnTextStyle?: object;
  readonly numberOfLines?: number;
}

/** One of the organisation's own ways to sign in. */
export interface AuthConfig {
  readonly loginType?: string;
  /** Names the text of its button. */
  readonly loginKey?: string;
  readonly loginSsoUrl?: string;
  readonly loginBtnStyles?: LoginButtonStyle;
}

/** What somebody tells who signs in with data that the organisation has of them. */
export interface IdentityField {
  /** Also the key of its label. */
  readonly name: string;
  /** "date", else a text. */
  readonly fieldType?: string;
}

export interface LoginConfig {
  readonly type?: string;
  readonly allowOutsiderLogin?: boolean;
  readonly enforceMFAOnDefaultLogin?: boolean;
  readonly cguOnLoginPage?: boolean;
  /** An arrow on the first step of the earlier sign-in, which leads to the build's own way in. */
  readonly addCustomBack?: boolean;
  /** Ways beside the organisation's own one, on the earlier sign-in screen. */
  readonly alternateLogins?: readonly AuthConfig[];
  readonly authConfigs?: readonly AuthConfig[];
  readonly insiderStyle?: LoginButtonStyle;
  readonly outsiderStyle?: LoginButtonStyle;
  readonly validateFields?: readonly IdentityField[];
  readonly loginColor?: string;
  readonly createColor?: string;
  readonly passwordColor?: string;
  readonly samlLoginUrl?: string;
  readonly oauthLoginUrl?: string;
  readonly webAppUrl?: readonly string[];
  readonly minPasswordLength?: number;
  readonly minVariationNumber?: number;
  /** Page on which people find their forgotten identifier. */
  readonly recoverLinkUrl?: string;
  /** The organisation's clients at Google: one for browsers, one for phones. */
  readonly webClientId?: string;
  readonly iosClientId?: string;
  /** Stands with the organisation's name where it has no logo: an address, or a picture as the bundler gives it. */
  readonly logo?: unknown;
  readonly [setting: string]: unknown;
}

/** What a build's own part of the earlier sign-in is given by the screen that it lies over. */
export interface CustomLoginProps {
  /** Signs in with what was typed on the screen; in a directory also with what is given here. */
  readonly sendLogin: (options?: { readonly ldapLogin?: string; readonly ldapPassword?: string }) => void;
  /** Goes on into the app after a sign-in that the part has seen to itself. */
  readonly goToNextPage: () => void;
  /** Why the last sign-in has failed. */
  readonly err?: RequestFailure;
  /** The way into the app has failed after the sign-in. */
  readonly error: boolean;
}

/** What a build draws itself for whoever is signed out, each in place of the app's own. */
export interface BuildScreens {
  /** Taken by organisations that keep the earlier sign-in. */
  readonly Login?: FunctionComponent;
  /** A page of the build's alone: without it, its address leads to the sign-in. */
  readonly LoginExternal?: FunctionComponent;
  readonly Cgus?: FunctionComponent;
  /** Drawn over the earlier sign-in, not in its place. */
  readonly customLoginComponent?: ComponentType<CustomLoginProps>;
}

interface TermsEntry {
  readonly lang: string;
  readonly value: {
    readonly url?: string;
    readonly content?: string;
    readonly accessibilityUrl?: string;
  };
}

/** The member configuration built into the app; the one fetched after sign-in takes over from it. */
export interface BuiltInMemberConfig extends Partial<Omit<MemberConfig, 'design'>> {
  readonly domain?: string;
  readonly securityConfig?: {
    readonly application?: {
      readonly disableSnapshots?: boolean;
      readonly disableVersionInformations?: boolean;
    };
  };
  readonly design?: Omit<Design, 'translations'> & { readonly translations?: unknown };
}

export interface WhiteBrandConfig {
  readonly appConfig: {
    readonly appDisplayName: string;
    readonly appName: string;
    readonly appFlavour: string;
    readonly _memberConfigId?: Id;
  };
  readonly overrides: BuildScreens & { readonly loginConfig: LoginConfig };
  readonly cgus: {
    readonly _id?: Id;
    readonly version?: number;
    readonly _ownerId?: Id;
    readonly cgus_i18n: readonly TermsEntry[];
  };
  readonly memberConfig: BuiltInMemberConfig;
}

/** How a hosting page or a link started the app. Only the browser build has them. */
export interface UrlLaunchParams {
  readonly token?: string;
  readonly userId?: Id;
  readonly integrationType?: string;
  readonly integrationId?: string;
  readonly isEditionPreview?: boolean;
  readonly previewContext?: string;
  readonly lessonActivationCode?: string;
}

/** What only a start in the browser can bring. */
export type LaunchParams = Pick<
  AppCreationParams,
  'urlLaunchParams' | 'integrationType' | 'locale' | 'loaderColor'
>;

/** Everything the app is made with, merged from the build parameters and the white-brand configuration. */
export interface AppCreationParams {
  readonly appConfig: BuildParameters & Partial<WhiteBrandConfig['appConfig']>;
  readonly overrides?: BuildScreens & { readonly loginConfig?: LoginConfig };
  readonly memberConfig?: BuiltInMemberConfig;
  readonly cgus?: readonly TermsEntry[];
  /** Texts of the organisation by locale, laid over the app's own. */
  readonly translations?: Readonly<Record<string, unknown>>;
  readonly urlLaunchParams?: UrlLaunchParams;
  readonly integrationType?: string;
  readonly locale?: string;
  readonly loaderColor?: string;
  readonly overrideDesign?: Design;
}
