import { type Description, json, listOf } from '@/core/describe';
import { createQueue } from '@/platform/queue';
import { storage } from '@/platform/storage';

/**
 * A list that is stored on the phone. Changes take effect in memory at once and are written afterwards. If a write
 * fails, for instance because the storage is full, the next change writes the entry again.
 */
export class StoredList<Entry extends object, Key extends keyof Entry> {
  /** The entries in memory. Those stored at an earlier start are missing until `read` has been called. */
  entries: readonly Entry[] = [];
  readonly #name: string;
  readonly #key: Key;
  readonly #content: Description<Entry[]>;
  /** Entries for which this returns false are not stored, but stay in memory. */
  readonly #isForPhone: (entry: Entry) => boolean;
  /** Keys of the entries that were changed or removed in memory, but not yet in the storage. */
  #unwritten = new Set<Entry[Key]>();
  readonly #inTurn = createQueue();

  constructor(name: string, entry: Description<Entry>, key: Key, isForPhone = (_: Entry) => true) {
    this.#name = name;
    this.#key = key;
    this.#content = json(listOf(entry));
    this.#isForPhone = isForPhone;
  }

  /** Reads the storage, which another tab of the browser may have changed, and returns all entries. */
  read(): Promise<readonly Entry[]> {
    return this.#inTurn(async () => {
      const stored = await storage.get(this.#name).catch(() => undefined);
      if (stored !== undefined) this.entries = this.#merge(stored);
      return this.entries;
    });
  }

  put(entry: Entry): void {
    this.#replace(entry[this.#key], [entry]);
  }

  remove(key: Entry[Key]): void {
    this.#replace(key, []);
  }

  /** Waits for the writes so far. Returns whether everything is stored. */
  isWritten(): Promise<boolean> {
    return this.#inTurn(() => Promise.resolve(!this.#unwritten.size));
  }

  #merge(stored: string | null): Entry[] {
    const isHere = (entry: Entry) => this.#unwritten.has(entry[this.#key]) || !this.#isForPhone(entry);
    const here = this.entries.filter(isHere);
    const keys = new Set([...this.#unwritten, ...here.map((entry) => entry[this.#key])]);
    return [...(this.#content(stored) ?? []).filter((entry) => !keys.has(entry[this.#key])), ...here];
  }

  #replace(key: Entry[Key], replacement: Entry[]): void {
    this.entries = [...this.entries.filter((one) => one[this.#key] !== key), ...replacement];
    this.#unwritten.add(key);
    void this.#inTurn(async () => {
      const written = this.#unwritten;
      if (!written.size) return;
      try {
        const text = JSON.stringify(this.#merge(await storage.get(this.#name)).filter(this.#isForPhone));
        // Changes from here on are written by their own call.
        this.#unwritten = new Set();
        await storage.set(this.#name, text);
      } catch {
        this.#unwritten = new Set([...written, ...this.#unwritten]);
      }
    });
  }
}
