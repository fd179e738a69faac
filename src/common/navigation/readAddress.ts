import { getStateFromPath } from '@react-navigation/native';
import { memo } from '@/helpers/memo';

type ReadAddress = typeof getStateFromPath;
type Config = NonNullable<Parameters<ReadAddress>[1]>;
type Screens = Readonly<Record<string, string | { readonly path?: string } | undefined>>;

const splitAddress = (address = ''): readonly string[] =>
  (address.split('?')[0] ?? '').split('/').filter(Boolean);

/** One object for each first screen: the navigation library remembers what it made of a config by the object. */
const keepOnly = memo(
  (config: Config, name: string): Config => ({
    ...config,
    screens: { [name]: (config.screens as Screens)[name] },
  }),
);

/**
 * The navigation library builds a pattern for every screen that it is given, and each entry of the side menu holds a
 * hundred of them: it only gets those of the entry that the address names.
 */
export const readAddress: ReadAddress = (path, options) => {
  if (!options) return getStateFromPath(path);
  const segments = splitAddress(path);
  const first = Object.entries(options.screens as Screens).find(([, screen]) => {
    const own = splitAddress(typeof screen === 'string' ? screen : screen?.path);
    return own.length > 0 && own.every((segment, index) => segment === segments[index]);
  });
  return first && getStateFromPath(path, keepOnly(options, first[0]));
};
