import { useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import type { Described, Description } from '../describe';
import { isObject } from '../utility/values';

type Descriptions = Record<string, Description<unknown>>;

/** What the described parameters hold. Who opens the screen from within the app can't leave out the `Needed` ones. */
export type ParamsOf<D extends Descriptions, Needed extends keyof D = never> = {
  [Name in Needed]: Described<D[Name]>;
} & { [Name in Exclude<keyof D, Needed>]?: Described<D[Name]> };

/**
 * A link, a notification or a banner can open a screen with anything: a parameter of another kind than the described
 * one counts as absent, also where it could be converted. Parameters that aren't described are handed on.
 */
export function readParams<D extends Descriptions>(descriptions: D, given: unknown): ParamsOf<D> {
  if (!isObject(given)) return {} as ParamsOf<D>;
  const params = { ...given };
  for (const name in descriptions) {
    const read = descriptions[name]!(given[name]);
    if (read !== undefined && typeof read === typeof given[name]) params[name] = read;
    else delete params[name];
  }
  return params as ParamsOf<D>;
}

/** What the screen was opened with. The record stays the same until the screen is opened with another one. */
export function useRouteParams<D extends Descriptions>(descriptions: D): ParamsOf<D> {
  const { params } = useRoute();
  return useMemo(() => readParams(descriptions, params), [descriptions, params]);
}
