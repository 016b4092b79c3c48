import { observable } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { type Id, patiently } from '@/api/endpoint';
import { type NewTipComment, type TipComment, tipsAction, tipsComments } from '@/api/endpoints/support';
import { countLike, oneMore } from '@/api/oneMore';
import { sendOnce } from '@/api/sendOnce';
import { type ApiResult, STATUS } from '@/core/ApiResult';
import { forgetOnLogout } from '@/core/session/accountData';
import { LoginModel } from '@/core/session/LoginModel';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { PagedList } from '@/core/stores/PagedList';
import { ScreenBaseStore } from '@/core/stores/ScreenBaseStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { errorTypeOf, toastFailure } from '@/ui/failures';

const FIRST_PAGE = 'offset=0&limit=10';

const emptyBox = { text: '', isPosting: false };

/** The comment box of each tip, by the tip's id. A half-written comment outlives the visit to the tip. */
const boxes = new Map<string, typeof emptyBox>();
forgetOnLogout(() => boxes.clear());

function boxOf(elementId: Id) {
  const box = boxes.get(String(elementId)) ?? observable(emptyBox);
  boxes.set(String(elementId), box);
  return box;
}

/** The comments on one tip. */
export class TipsCommentsStore extends ScreenBaseStore {
  static readonly isOfVisit = true;
  box = emptyBox;
  /** Error type (see `errorTypes`) if no comments could be loaded, else 0. */
  failure = 0;
  #elementId: Id = '';

  readonly listComments = new PagedList<TipComment, { result: TipComment[]; next?: string }>({
    ask: (page) => callAPIs(tipsComments(this.#elementId, page)),
    pageIn: ({ result, next }) => ({ items: result, next }),
    // Comments have no ids.
    keyOf: ({ employer_id, created_at, comment_text }) => [employer_id, created_at, comment_text].join(' '),
  });

  constructor() {
    super();
    observeFields(this, { listComments: false });
  }

  get commentText(): string {
    return this.box.text;
  }

  set commentText(text: string) {
    this.box.text = text;
  }

  get isPostingComment(): boolean {
    return this.box.isPosting;
  }

  /** The comments as `PagedFlatList` needs them, with a toast if a further page fails to load. */
  get pages() {
    const { items, hasMore, isLoadingMore, keyOf } = this.listComments;
    const loadMore = async () => this.#tellFailure(await this.listComments.loadMore());
    return { items, hasMore, isLoadingMore, keyOf, loadMore };
  }

  async getComments(elementId: Id): Promise<void> {
    this.#elementId = elementId;
    this.box = boxOf(elementId);
    this.isLoading = true;
    this.failure = 0;
    const result = await this.listComments.load();
    if (!result) return;
    this.isLoading = false;
    this.#tellFailure(result);
    if (result.status === STATUS.SUCCESS || this.listComments.items.length) return;
    this.failure = errorTypeOf(result);
  }

  #tellFailure(result?: ApiResult): void {
    if (result?.status === STATUS.ERROR) showToast('Error');
  }

  /** Posts `commentText` and clears it. If that fails, returns false and keeps the text. */
  async postComment(): Promise<boolean> {
    const { box } = this;
    const sent = box.text;
    if (!sent.trim() || box.isPosting) return false;
    const { userId, contact_person = '' } = LoginModel.data;
    const comment: NewTipComment = {
      employer_id: userId,
      employer_name: contact_person,
      action: 'commented',
      element_id: this.#elementId,
      comment_text: sent,
    };
    box.isPosting = true;
    const isPosted = await this.#send(comment);
    box.isPosting = false;
    if (!isPosted) return false;
    this.failure = 0;
    this.listComments.items = [{ ...comment, created_at: Date.now() }, ...this.listComments.items];
    // Keep the text if the employer has typed more in the meantime.
    if (box.text === sent) box.text = '';
    return true;
  }

  /** Sends a comment, but never twice with the same text. A changed text counts as another comment. */
  async #send(comment: NewTipComment): Promise<boolean> {
    const { element_id, comment_text } = comment;
    const likeIt = (comments: readonly TipComment[]) =>
      comments.slice(0, 10).filter(({ employer_id }) => String(employer_id) === String(comment.employer_id));
    const result = await sendOnce<unknown, number | undefined>({
      about: `comment on ${element_id}: ${comment_text}`,
      content: countLike({ comment_text }, likeIt(this.listComments.items)),
      send: () => callAPIs(tipsAction(comment)),
      look: async (before) => {
        const newest = await callAPIs(tipsComments(element_id, FIRST_PAGE, patiently.get));
        return newest.status === STATUS.SUCCESS
          ? oneMore({ comment_text }, likeIt(newest.data.result), before)
          : 'unclear';
      },
    });
    if (result.status === STATUS.ERROR) toastFailure(result, { notKnown: AppStrings.not_known_if_done });
    return result.status === STATUS.SUCCESS;
  }
}
