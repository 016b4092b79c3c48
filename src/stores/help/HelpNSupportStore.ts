import { observableRef } from 'mobx';
import { observeFields } from '@/core/stores/observeFields';
import { ScreenBaseStore } from '@/core/stores/ScreenBaseStore';
import { type HelpTreeNode, loadData } from './helpContent';

/** All articles below these nodes, in the order of the tree. */
const articlesIn = (nodes: HelpTreeNode[]): HelpTreeNode[] =>
  nodes.flatMap((node) => (node.children ? articlesIn(node.children) : node.action ? [] : [node]));

/** State that the help's screens share. */
export class HelpNSupportStore extends ScreenBaseStore {
  /** The articles that can be searched. */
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
