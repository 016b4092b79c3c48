import { type Description, json, listOf } from '@/core/describe';
import { createQueue } from '@/platform/queue';
import { storage } from '@/platform/storage';

/**
 * A list that outlives the app. It is read and changed here, in memory; the phone gets each change after it. An entry
 * that the phone has no room for stays in memory alone, and is written with the next change.
 */
export class KeptList<Entry extends object, Key extends keyof Entry> {
  /** As far as they are known: `read` looks what else is on the phone. */
  entries: readonly Entry[] = [];
  readonly #name: string;
  readonly #key: Key;
  readonly #content: Description<Entry[]>;
  /** Other entries stay in memory. */
  readonly #isForPhone: (entry: Entry) => boolean;
  /** Entries that count as they are here, also when they have gone. */
  #unwritten = new Set<Entry[Key]>();
  readonly #inTurn = createQueue();

  constructor(name: string, entry: Description<Entry>, key: Key, isForPhone = (_: Entry) => true) {
    this.#name = name;
    this.#key = key;
    this.#content = json(listOf(entry));
    this.#isForPhone = isForPhone;
  }

  /** Another window of the browser may have written since. */
  read(): Promise<readonly Entry[]> {
    return this.#inTurn(async () => {
      const stored = await storage.get(this.#name).catch(() => undefined);
      if (stored !== undefined) this.entries = this.#merge(stored);
      return this.entries;
    });
  }

  put(entry: Entry): void {
    const key = entry[this.#key];
    this.entries = [...this.entries.filter((one) => one[this.#key] !== key), entry];
    void this.#write(key);
  }

  remove(key: Entry[Key]): void {
    this.entries = this.entries.filter((one) => one[this.#key] !== key);
    void this.#write(key);
  }

  /** Whether the phone has everything that was written before. */
  isWritten(): Promise<boolean> {
    return this.#inTurn(() => Promise.resolve(!this.#unwritten.size));
  }

  #merge(stored: string | null): Entry[] {
    const isHere = (entry: Entry) => this.#unwritten.has(entry[this.#key]) || !this.#isForPhone(entry);
    const here = this.entries.filter(isHere);
    const keys = new Set([...this.#unwritten, ...here.map((entry) => entry[this.#key])]);
    return [...(this.#content(stored) ?? []).filter((entry) => !keys.has(entry[this.#key])), ...here];
  }

  #write(key: Entry[Key]): Promise<void> {
    this.#unwritten.add(key);
    return this.#inTurn(async () => {
      const written = this.#unwritten;
      if (!written.size) return;
      try {
        const text = JSON.stringify(this.#merge(await storage.get(this.#name)).filter(this.#isForPhone));
        // What changes from here on comes with the next turn.
        this.#unwritten = new Set();
        await storage.set(this.#name, text);
      } catch {
        this.#unwritten = new Set([...written, ...this.#unwritten]);
      }
    });
  }
}
