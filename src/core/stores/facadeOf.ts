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

class Facade {
  constructor(parts: Parts) {
    Object.assign(this, parts);
    for (const part of Object.values(parts)) {
      for (const [name, operation] of membersOf(part)) {
        if (name in this) throw new Error(`Two parts of a store have the name "${name}"`);
        Object.defineProperty(
          this,
          name,
          operation
            ? { value: operation.bind(part), writable: true, configurable: true }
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
 * The base of a store that carries many names, a facade: each name belongs to one part, which does one job, and the
 * store shows them all as its own.
 *
 *     class FormController extends facadeOf<{ job: JobPostRecord; steps: FormSteps }>() {
 *       constructor() {
 *         super({ job: new JobPostRecord(), steps: new FormSteps() });
 *       }
 *     }
 */
export const facadeOf = <P extends Parts>() => Facade as unknown as new (parts: P) => Front<P>;
