import { useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import type { Described, Description } from '../describe';
import { isObject } from '../utility/values';

type Descriptions = Record<string, Description<unknown>>;

/** The type of the described parameters. Code that opens the screen has to pass the `Needed` ones. */
export type ParamsOf<D extends Descriptions, Needed extends keyof D = never> = {
  [Name in Needed]: Described<D[Name]>;
} & { [Name in Exclude<keyof D, Needed>]?: Described<D[Name]> };

/**
 * Validates route parameters, since links, notifications and banners can pass anything. A parameter of the wrong type
 * is removed, even if it could be converted. Parameters without a description are kept.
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

/** Returns the validated parameters of the screen. The object stays the same until the screen gets new parameters. */
export function useRouteParams<D extends Descriptions>(descriptions: D): ParamsOf<D> {
  const { params } = useRoute();
  return useMemo(() => readParams(descriptions, params), [descriptions, params]);
}
