import { observableRef } from 'mobx';
import { observeFields } from '@/core/stores/observeFields';
import { ScreenBaseStore } from '@/core/stores/ScreenBaseStore';
import { type HelpTreeNode, loadData } from './helpContent';

/** What can be read, in the order of the tree. Rows that open in place and the branches themselves hold no text. */
const articlesIn = (nodes: HelpTreeNode[]): HelpTreeNode[] =>
  nodes.flatMap((node) => (node.children ? articlesIn(node.children) : node.action ? [] : [node]));

/** What the help's screens share. */
export class HelpNSupportStore extends ScreenBaseStore {
  /** The articles that a search goes through. */
  searchData: HelpTreeNode[] = [];

  constructor() {
    super();
    observeFields(this, { searchData: observableRef });
  }

  setIsLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
  }

  async createSearchArray(): Promise<void> {
    const content = await loadData();
    if (content) this.searchData = articlesIn(content.faq);
  }
}
