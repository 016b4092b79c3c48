/*
 * Checks the help tree as a whole: the rows on each level, the redirect targets, and that changes
 * to one build do not reach the next. `levelsOf` turns the tree into one list per level, and
 * `countKinds` reduces each list to numbers by means of `kindOf`.
 */
import { RouteNames } from '@/core/navigation/RouteNames';
import { buildHelpContent, type HelpTreeNode } from './helpContent';

const build = () => buildHelpContent({ whatsapp: 'Whatsapp', email: 'Email', chat: 'Chat' });

const levelsOf = (nodes: HelpTreeNode[]): HelpTreeNode[][] =>
  nodes.length ? [nodes, ...levelsOf(nodes.flatMap(({ children = [] }) => children))] : [];

/**
 * A row that mixes kinds gets a joined name such as "branch and article", which the expected
 * counts do not contain.
 */
const kindOf = ({ children, actionData, desc }: HelpTreeNode) =>
  [children && 'branch', actionData?.action, desc && 'article'].filter(Boolean).join(' and ');

const countKinds = (nodes: HelpTreeNode[]) => {
  const counts: Record<string, number> = {};
  for (const kind of nodes.map(kindOf)) counts[kind] = (counts[kind] ?? 0) + 1;
  return counts;
};

it('has the expected rows on each level, and redirects only to existing routes', () => {
  const levels = levelsOf(build().faq);
  expect(levels.map(countKinds)).toEqual([
    { branch: 3, EMAIL: 2 },
    { branch: 2, article: 3, REDIRECT: 5, WHATSAPP: 1 },
    { branch: 1, article: 6, CHAT: 4 },
    { article: 11, REDIRECT: 1 },
  ]);
  const targets = levels
    .flat()
    .flatMap(({ actionData }) => (actionData?.action === 'REDIRECT' ? actionData.redirectUrl : []));
  // The matcher sits on the route list, so each target must be a route, but not each route a
  // target.
  expect(Object.values(RouteNames)).toEqual(expect.arrayContaining(targets));
});

it('returns a new copy on each call', () => {
  const changed = build();
  // The rows are collected before the loop starts, so emptying `children` skips none of them.
  for (const node of levelsOf([...changed.faq, ...changed.contactus]).flat()) {
    node.show_acc = true;
    node.children?.splice(0);
    if (node.actionData?.action === 'OPEN_POPUP') node.actionData.popup_data.splice(0);
  }
  changed.termsandconditions.desc = '';
  expect(JSON.stringify(build())).not.toContain('show_acc');
  // The four levels have 5, 11, 11 and 12 rows.
  expect(levelsOf(build().faq).flat()).toHaveLength(39);
  expect(build().contactus[3]?.actionData).toHaveProperty('popup_data.length', 7);
  expect(build().termsandconditions.desc).not.toBe('');
});
