/*
 * Drives a `PagedList` against a small in-memory service whose contents, failures and received
 * queries the tests control. `createList` ties the list to `listed`, `asked` and `isDown`, and
 * `beforeEach` resets these together with the list. The tests change them between or during
 * requests, then compare what the list holds with what it should have kept, added or ignored.
 */
import { failed, success } from '../ApiResult';
import { forgetAccountData } from '../session/accountData';
import { PagedList } from './PagedList';
import { getStore } from './useStore';

interface Item {
  id: number;
  name?: string;
}

/** The ids that the service lists, two per page. */
let listed: number[];
let asked: string[];
let isDown: boolean;
const createList = () =>
  new PagedList<Item, { rows: Item[]; next: string | undefined }>({
    ask: async (page) => {
      asked.push(page);
      const offset = Number(/offset=(\d+)/.exec(page)?.[1]);
      // Picked before the await below, so a change to `listed` during a request doesn't reach its
      // answer.
      const rows = listed.slice(offset, offset + 2).map((id) => ({ id }));
      const next = offset + 2 < listed.length ? `?offset=${offset + 2}&limit=2` : undefined;
      await Promise.resolve();
      return isDown ? failed('Network Error', 'offline') : success({ rows, next });
    },
    pageIn: ({ rows, next }) => ({ items: rows, next }),
    keyOf: ({ id }) => id,
  });

let list: ReturnType<typeof createList>;
beforeEach(() => {
  listed = [1, 2, 3, 4, 5];
  asked = [];
  isDown = false;
  list = createList();
});

const ids = () => list.items.map(({ id }) => id);
const loadAll = async () => {
  // A failed load leaves `hasMore` true, so this would never end while `isDown` is set.
  while (list.hasMore) await list.loadMore();
};

// With 9 in front, offset=2 yields 2 and 3, and the 2 is dropped because its key is already
// listed.
it.each<[string, () => void, number[]]>([
  ['nothing changes', () => {}, [1, 2, 3, 4, 5]],
  ['one is added in front', () => listed.unshift(9), [1, 2, 3, 4, 5]],
  [
    'one is removed from this list and the service’s',
    () => {
      listed.splice(1, 1);
      list.remove(2);
    },
    [1, 3, 4, 5],
  ],
  [
    'one is removed from the service’s list only',
    () => {
      listed.splice(0, 1);
      // Moves the next query from offset=2 to offset=1, where 3 now stands; without this, 3 would
      // be skipped.
      list.shorten(1);
    },
    [1, 2, 3, 4, 5],
  ],
])('lists each item once when %s between two pages, and while one is loading', async (_, change, expected) => {
  await list.load();
  change();
  await loadAll();
  expect(ids()).toEqual(expected);

  listed = [1, 2, 3, 4, 5];
  await list.load();
  const further = list.loadMore();
  // The request for offset=2 is already out. A removal turns the next query into offset=1, so
  // `loadMore` discards the answer and asks again.
  change();
  await further;
  await loadAll();
  expect(ids()).toEqual(expected);
});

it('keeps its items, and loads the same next page, after a failed load', async () => {
  await list.load();
  isDown = true;
  expect(await list.loadMore()).toMatchObject({ kind: 'offline' });
  expect(await list.load()).toMatchObject({ kind: 'offline' });
  expect([ids(), list.hasMore, list.isLoading, list.isLoadingMore]).toEqual([[1, 2], true, false, false]);
  isDown = false;
  await list.loadMore();
  expect(ids()).toEqual([1, 2, 3, 4]);
});

it('loads one further page at a time, and none while the first page is loading', async () => {
  await list.load();
  await Promise.all([list.loadMore(), list.loadMore()]);
  expect(asked).toHaveLength(2);
  // `load` begins second and outdates the running `loadMore`, whose rows are discarded.
  const [further, first] = await Promise.all([list.loadMore(), list.load()]);
  expect([further, first?.status, ids()]).toEqual([undefined, 'success', [1, 2]]);
});

it('replaces the object of a changed item, and keeps those of the others', async () => {
  await list.load();
  const [first, second] = list.items;
  list.change(2, { name: 'two' });
  expect(list.items[0]).toBe(first);
  // `second` still lacks the name, since `change` copies the item instead of writing to it.
  expect([list.items[1], second]).toEqual([{ id: 2, name: 'two' }, { id: 2 }]);
});

it('keeps late answers for a former employer out of the next employer’s store', async () => {
  class Payments {
    list = createList();
  }
  const former = getStore(Payments);
  const load = former.list.load();
  forgetAccountData();
  // Lets the late answer arrive before the new store is checked.
  await load;
  expect(getStore(Payments)).not.toBe(former);
  expect(getStore(Payments).list.items).toEqual([]);
});
