type Parts = Record<string, object>;

/** What a part shows: its public fields and operations. */
type Shown<Part> = { [Name in keyof Part]: Part[Name] };
type AllOf<Union> = (Union extends unknown ? (one: Union) => void : never) extends (all: infer All) => void
  ? All
  : never;
type Front<P extends Parts> = Readonly<P> & AllOf<{ [Name in keyof P]: Shown<P[Name]> }[keyof P]>;

type Operation = (...parameters: unknown[]) => unknown;

/** Fields and accessors by `undefined`, operations by their function. */
function membersOf(part: object): Map<string, Operation | undefined> {
  const members = new Map<string, Operation | undefined>(Object.keys(part).map((name) => [name, undefined]));
  for (let type = Object.getPrototypeOf(part); type !== Object.prototype; type = Object.getPrototypeOf(type)) {
    for (const [name, { value }] of Object.entries(Object.getOwnPropertyDescriptors(type))) {
      if (name !== 'constructor' && !members.has(name)) members.set(name, value as Operation | undefined);
    }
  }
  return members;
}

class PartsInFront {
  constructor(parts: Parts) {
    Object.assign(this, parts);
    const operations = new Map<string, Operation[]>();
    for (const part of Object.values(parts)) {
      for (const [name, operation] of membersOf(part)) {
        const known = operations.get(name);
        if (operation && known) {
          known.push(operation.bind(part));
          continue;
        }
        if (name in this) throw new Error(`Two parts of a store have the name "${name}"`);
        const all = operation ? [operation.bind(part)] : [];
        operations.set(name, all);
        Object.defineProperty(
          this,
          name,
          operation
            ? {
                value: (...parameters: unknown[]) => all.map((each) => each(...parameters))[0],
                writable: true,
                configurable: true,
              }
            : {
                get: () => Reflect.get(part, name),
                set: (value: unknown) => {
                  if (!Reflect.set(part, name, value)) throw new TypeError(`"${name}" can only be read`);
                },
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
 * them all as its own. An operation that several parts have is done by each of them.
 *
 *     class HomeStore extends frontOf<{ offers: Offers; dialogs: HomeDialogs }>() {
 *       constructor() {
 *         super({ offers: new Offers(), dialogs: new HomeDialogs() });
 *       }
 *     }
 */
export const frontOf = <P extends Parts>() => PartsInFront as unknown as new (parts: P) => Front<P>;
