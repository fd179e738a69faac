import type texts from './bundles/en.json';
import type signInTexts from './bundles/sign-in/en.json';

type Paths<Texts, Start extends string> = {
  [Key in keyof Texts & string]: Texts[Key] extends string
    ? `${Start}${Key}`
    : Paths<Texts[Key], `${Start}${Key}.`>;
}[keyof Texts & string];

/** The English texts of each namespace. Whoever brings a namespace adds it where its texts are. */
export interface NamespaceTexts {
  readonly 'global-user': typeof texts;
}

export type KnownKey =
  | { [Name in keyof NamespaceTexts]: Paths<NamespaceTexts[Name], `${Name}:`> }[keyof NamespaceTexts]
  | Paths<typeof signInTexts, 'global-user:'>
  // The namespace that is taken where none is named.
  | Paths<typeof texts, ''>
  | Paths<typeof signInTexts, ''>
  // The editors that share this code bring their own texts.
  | `${'lesson-editor' | 'member-label'}:${string}`
  // What a build brings for screens of its own, and an organisation for mails to its support.
  | `global-user:login.secureAccount.validation.support.${string}`
  | `global-user:ownScreens.${string}`;

/**
 * A key that English has a text for. One that is put together must be able to become such a key; one that comes from
 * elsewhere says of itself that it is a `KnownKey`.
 */
export type TextKey<Key extends string> = string extends Key
  ? KnownKey
  : [Extract<KnownKey, Key | `${Key}_plural`>] extends [never]
    ? KnownKey
    : Key;
