type Parts = Record<string, object>;

type PublicPart<Part> = { [Name in keyof Part]: Part[Name] };
/** Turns a union of types into their intersection. */
type AllOf<Union> = (Union extends unknown ? (one: Union) => void : never) extends (all: infer All) => void
  ? All
  : never;
type FacadeOf<P extends Parts> = Readonly<P> & AllOf<{ [Name in keyof P]: PublicPart<P[Name]> }[keyof P]>;

type Operation = (...parameters: unknown[]) => unknown;

/** The members of a part by name: operations with their function, fields and accessors with `undefined`. */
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
        if (name in this) throw new Error(`Two parts of a store have a member "${name}"`);
        Object.defineProperty(
          this,
          name,
          operation
            ? { value: operation.bind(part), writable: true, configurable: true }
            : {
                get: () => Reflect.get(part, name),
                set: (value: unknown) => {
                  if (!Reflect.set(part, name, value)) throw new TypeError(`"${name}" is read-only`);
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
 * Returns the base class of a store that consists of parts. Each part does one job. The store has all their fields and
 * operations as members of its own, so screens needn't know the parts (facade).
 *
 *     class FormController extends facadeOf<{ job: JobPostRecord; steps: FormSteps }>() {
 *       constructor() {
 *         super({ job: new JobPostRecord(), steps: new FormSteps() });
 *       }
 *     }
 */
export const facadeOf = <P extends Parts>() => Facade as unknown as new (parts: P) => FacadeOf<P>;
