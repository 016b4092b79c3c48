type Parts = Record<string, object>;

/** What a part shows: its public fields and operations. */
type Shown<Part> = { [Name in keyof Part]: Part[Name] };
type AllOf<Union> = (Union extends unknown ? (one: Union) => void : never) extends (all: infer All) => void
  ? All
  : never;
type Front<P extends Parts> = Readonly<P> & AllOf<{ [Name in keyof P]: Shown<P[Name]> }[keyof P]>;

/** Fields and accessors by `undefined`, operations by their function. */
function membersOf(part: object): Map<string, unknown> {
  const members = new Map<string, unknown>(Object.keys(part).map((name) => [name, undefined]));
  for (let type = Object.getPrototypeOf(part); type !== Object.prototype; type = Object.getPrototypeOf(type)) {
    for (const [name, { value }] of Object.entries(Object.getOwnPropertyDescriptors(type))) {
      if (name !== 'constructor' && !members.has(name)) members.set(name, value);
    }
  }
  return members;
}

class PartsInFront {
  constructor(parts: Parts) {
    Object.assign(this, parts);
    for (const part of Object.values(parts)) {
      for (const [name, operation] of membersOf(part)) {
        if (name in this) continue;
        Object.defineProperty(
          this,
          name,
          typeof operation === 'function'
            ? { value: operation.bind(part), writable: true, configurable: true }
            : {
                get: () => Reflect.get(part, name),
                set: (value: unknown) => void Reflect.set(part, name, value),
                enumerable: true,
                configurable: true,
              },
        );
      }
    }
  }
}

/**
 * The base of a store that carries many names: each name belongs to a part that does one job, and the store shows
 * them all as its own.
 *
 *     class HomeStore extends frontOf<{ offers: Offers; dialogs: HomeDialogs }>() {
 *       constructor() {
 *         super({ offers: new Offers(), dialogs: new HomeDialogs() });
 *       }
 *     }
 */
export const frontOf = <P extends Parts>() => PartsInFront as unknown as new (parts: P) => Front<P>;
