/*
 * Runs the comment store and the handler of web page messages against a simulated marketplace,
 * whose stored comments and received requests the tests read directly. Each test signs in as
 * employer 4211 and gets a new store, but the comment boxes live in a module-level map, so typed
 * text can pass from one store to the next. The posting cases make requests fail and then try
 * again, to prove that a comment is stored once.
 */
import { navigation } from '@/core/navigation/navigation';
import { forgetAccountData } from '@/core/session/accountData';
import { toast } from '@/core/showToast';
import { EventTransfer } from '@/platform/eventTransfer';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../../jest/signInAs';
import { TipsCommentsStore } from './TipsCommentsStore';
import { TipsStore } from './TipsStore';

const marketplace = useMarketplace();
let store: TipsCommentsStore;
beforeEach(() => {
  signInAs(4211);
  store = new TipsCommentsStore();
});

const addComments = (element_id: number, count: number) => {
  for (let n = 1; n <= count; n++) {
    const comment = { employer_id: n, employer_name: '', action: 'commented', element_id, created_at: '2026-12-01' };
    marketplace.state.comments.push({ ...comment, comment_text: `${element_id}/${n}` });
  }
};
const texts = () => store.listComments.items.map(({ comment_text }) => comment_text);

it('loads the comments on a tip page by page', async () => {
  addComments(1, 11);
  addComments(2, 1);
  await store.getComments(1);
  store.commentText = 'New';
  await store.postComment();
  await store.pages.loadMore();
  // Eleven comments exceed the page size of 10, so "1/11" comes from the second page. The comment
  // posted between the two loads must neither repeat nor hide one at the page boundary.
  expect(texts()).toEqual(['New', ...Array.from({ length: 11 }, (_, index) => `1/${index + 1}`)]);

  store = new TipsCommentsStore();
  marketplace.fail('*/elements/comment*');
  await store.getComments(2);
  // `failure` is set only because the list is empty; with comments already listed, there would be
  // just the toast.
  expect([texts(), store.failure, toast.text]).toEqual([[], 3, 'Error']);
  marketplace.recover();
  await store.getComments(2);
  expect([texts(), store.failure]).toEqual([['2/1'], 0]);
});

it('lists a posted comment, and keeps text typed since then', async () => {
  await store.getComments(1);
  store.commentText = 'First';
  const post = store.postComment();
  // `postComment` has read "First" before its first await, so this change doesn't alter what is
  // sent. It only makes the box differ from the sent text, which is why the box isn't cleared.
  store.commentText = 'First, and more';
  expect(await post).toBe(true);
  expect([texts(), store.commentText]).toEqual([['First'], 'First, and more']);

  store.commentText = ' ';
  expect(await store.postComment()).toBe(false);
  expect(texts()).toEqual(['First']);
});

it('keeps a half-written comment for its tip until the employer signs out', async () => {
  const textAt = async (elementId: number) => {
    store = new TipsCommentsStore();
    await store.getComments(elementId);
    return store.commentText;
  };
  await store.getComments(1);
  store.commentText = 'Half';
  // `textAt` makes a new store on each call, so "Half" can only come from the shared map.
  expect([await textAt(2), await textAt(1)]).toEqual(['', 'Half']);
  forgetAccountData();
  expect(await textAt(1)).toBe('');
});

// The last two columns are the result of the first attempt and the number of action requests that
// a second attempt adds. After a lost response the store looks for the comment among the newest
// ones. If that fails too, the first attempt returns false, yet the second succeeds with 0 new
// requests, because it finds the comment.
it.each([
  ['the request was refused', [['action', { status: 400 }]], false, 1],
  ['the request was refused with status 200', [['action', { body: {} }]], false, 1],
  ['the server failed', [['action', { status: 500 }]], false, 1],
  ['the response was lost', [['action', { lost: true }]], true, 0],
  [
    'the response was lost and the comments can’t be loaded',
    [
      ['action', { lost: true }],
      ['comment', { status: 500 }],
    ],
    false,
    0,
  ],
] as const)('posts a comment once when %s', async (_, failures, isPosted, sentAgain) => {
  await store.getComments(1);
  toast.text = '';
  for (const [name, failure] of failures) marketplace.fail(`*/elements/${name}*`, failure);
  store.commentText = 'Useful';
  expect(await store.postComment()).toBe(isPosted);
  expect([store.commentText, toast.text !== '']).toEqual(isPosted ? ['', false] : ['Useful', true]);
  marketplace.recover();
  // Counted after the first attempt, so that the difference below covers the retry alone.
  const before = marketplace.requests.filter(({ path }) => path.endsWith('/action')).length;
  if (!isPosted) expect(await store.postComment()).toBe(true);
  expect(marketplace.requests.filter(({ path }) => path.endsWith('/action')).length - before).toBe(sentAgain);
  expect(marketplace.state.comments.map(({ comment_text }) => comment_text)).toEqual(['Useful']);
  expect(texts()).toEqual(['Useful']);
});

it.each([
  ['{"elementId":42}', [{ elementId: 42 }], undefined],
  [
    '{"elementId":"a&b","videoURL":"https://v.test"}',
    [{ elementId: 'a&b' }],
    /^Check out this video\nhttps:\/\/v.test\n\nHey/,
  ],
  ['{"videoURL":"https://v.test"}', [], /v.test/],
  ['no JSON', [], undefined],
  ['null', [], undefined],
])('handles the web page’s message %s', (message, opened, shared) => {
  // Spying again on a spied method returns the same mock, so the calls of the previous row must be
  // cleared.
  const navigate = jest.spyOn(navigation, 'navigate').mockClear().mockReturnValue();
  const share = jest.spyOn(EventTransfer, 'openShareIntent').mockClear().mockReturnValue();
  new TipsStore().onMessage(message);
  expect(navigate.mock.calls.map(([, params]) => params)).toEqual(opened);
  expect(share.mock.calls).toEqual(shared ? [[expect.stringMatching(shared)]] : []);
});
