/*
 * Builds the tree of help questions from the node helpers. `buildFaq` puts three branches and two
 * e-mail rows at the top, and each branch gets its rows from a function of its own. These are
 * functions and not constants, because screens mark rows in the nodes and each build must start
 * with fresh ones. The texts are literals, so the stored language does not change them. Articles
 * hold their answer as text, while the other leaf rows open a panel with a button that `actOn`
 * handles. Adding or removing a row changes the counts that the test of the help content expects.
 */
import { RouteNames } from '@/core/navigation/RouteNames';
import { article, branch, chat, email, type HelpTreeNode, redirect, whatsapp } from './helpNodes';

/**
 * Joins with single line breaks, so that a list stays one paragraph, while `article` puts a blank
 * line between its arguments. For example, `article('T', 'x', lines('a', 'b'))` gives x, a blank
 * line, then a and b directly below each other.
 */
const lines = (...texts: string[]) => texts.join('\n');

/**
 * The text promises contact details at the end of the page but does not contain them. Use it only
 * in articles whose screen shows the phone number and the e-mail address below the text.
 */
const CONTACT = 'Call or write to us. Our phone number and e-mail address are at the end of this page.';
/**
 * Closes the six rejection articles whose advice is something the employer can do in the app
 * before trying again. Three others put their own question in front of `CONTACT`, and the two
 * about duplicates and the wrong kind of work name no contact. It is built when the module loads,
 * so it has to stay below `CONTACT`.
 */
const STILL_REJECTED = `Does it stay rejected? ${CONTACT}`;

/**
 * Eleven articles, which `jobPostings` spreads behind the wallet row under "Is your Job
 * rejected?", on the fourth and deepest level. The advice follows from what can be edited: a wrong
 * locality or salary is corrected through EDIT, but a wrong city or category needs a new job post.
 * The texts quote button labels and say on which page of the form a field is, so they must change
 * together with those screens.
 */
const rejectionReasons = () => [
  article(
    'Rejected: your company was taken for a consultancy',
    'Consultancies cannot post jobs here. You can only hire for your own business.',
    'If you see Submit Company Documents on JOBS, tap it and send us the papers of your business.',
    `You do not see it? ${CONTACT}`,
  ),
  article(
    'Rejected: you were taken for a candidate',
    'Our system thinks that you are looking for a job yourself. This can happen if you or somebody else used your phone or your number to look for work.',
    `Is this wrong? ${CONTACT}`,
  ),
  article(
    'Rejected: the address or the locality is wrong',
    'Candidates must be able to find you. Open JOBS and tap EDIT on the job post. Check the locality on the first page and your company address on the last page. Give the building and the street. Then tap Submit.',
    'Is the city wrong? It cannot be changed. Tap POST JOB and post the job again.',
    STILL_REJECTED,
  ),
  article(
    'Rejected: the phone number is wrong',
    'Candidates call the number in your job post, so it must work. Open JOBS and tap EDIT on the job post. On the last page, enter all 10 digits without a 0 in front. Then tap Submit.',
    STILL_REJECTED,
  ),
  article(
    'Rejected: you posted the same job twice',
    'One job post is enough for one kind of work. Keep the first one.',
    'Do you need more people? Open JOBS, tap EDIT on the first job post and enter a higher number of staff. To remove the second one from your list, tap the three dots on it and then Hide Job.',
  ),
  article(
    'Rejected: the kind of work does not match the job',
    'The category or role that you chose does not fit the rest of your job post. It cannot be changed later.',
    'Tap POST JOB and post the job again. Choose the job title from the list if you find it there.',
  ),
  article(
    'Rejected: it was taken for a work-from-home job',
    'We do not accept every job that is done from home.',
    'Do people work at your place? Open JOBS and tap EDIT on the job post. On the second page, say in the job description where the work is done. If you are asked whether it is a work-from-home job, choose No. On the last page, tap Submit.',
    STILL_REJECTED,
  ),
  article(
    'Rejected: the salary is too low',
    'The salary is far below what others pay for this work, or below the legal minimum wage.',
    'Open JOBS and tap EDIT on the job post. On the first page, enter what you pay for a whole month. On the last page, tap Submit.',
    STILL_REJECTED,
  ),
  article(
    'Rejected: your plan or recharge allows no more job posts',
    'Your plan allows only a certain number of active job posts at the same time, and only some job posts are free.',
    'Open JOBS and tap Deactivate on a job post that you no longer need. Or tap RECHARGE and look for a plan or a top-up with more job posts.',
    STILL_REJECTED,
  ),
  article(
    'Rejected: we have no candidates for this work',
    'Zentrovia does not have candidates for every kind of work.',
    `Did we misunderstand the job? ${CONTACT}`,
  ),
  article(
    'Rejected: the job post breaks our rules',
    'For example, it asks candidates for money, or the job is against the law. You find the rules on SUPPORT under Terms and Conditions.',
    'Open JOBS, tap EDIT on the job post and take out what is not allowed. On the last page, tap Submit.',
    STILL_REJECTED,
  ),
];

/**
 * Three rows for the second level: a redirect, a branch and an article. The branch holds four
 * articles, a chat row and the nested branch with the rejection reasons. `withoutChats` removes
 * the chat row about closing the account for employers who are not paying, and the rest stays. In
 * the search list, which takes only articles and goes depth first, "What does Under Review mean?"
 * comes first, because the redirect before it is skipped.
 */
const jobPostings = () => [
  redirect('How do I post a job?', RouteNames.FormMain, 'To know more about Posting a job'),
  branch('My Job post is not active', [
    article(
      'What does Under Review mean?',
      'We check your job post before candidates see it. You do not have to do anything.',
      'To see whether we are done, open JOBS and pull the list down. Once we are, the job post says Active or Rejected. If it says Rejected, tap Why next to it to read the reason.',
    ),
    article(
      'What does Not Active mean?',
      'Candidates do not see this job post, and you get no calls for it.',
      lines(
        'This can have different reasons:',
        '• You deactivated the job post or hid it.',
        '• Your plan has ended.',
        '• It was a free job post, and its time is over.',
      ),
      'To get calls again, open JOBS and tap Activate on the job post.',
      'Did you hide it? Tap the filter at the top of JOBS and then Hidden Jobs. Tap the three dots on the job post and then Unhide Job.',
    ),
    article(
      'How do I deactivate a job post?',
      'Open JOBS, tap Deactivate on the job post and then YES. Candidates no longer see it, and the calls stop.',
      'You can still open Responses to see who contacted you. If you need people again, tap Activate.',
    ),
    article(
      'How do I activate a job post?',
      'Open JOBS, tap Activate on the job post and then YES. We check it first. Once it is active, candidates call you on the phone number that the job post shows.',
      lines(
        'If it does not work:',
        '• Too many active job posts? Deactivate another one first.',
        '• Not enough money in your wallet? Tap RECHARGE.',
        '• Has your plan ended? Tap RECHARGE and choose a new one.',
        '• No Activate on the job post? Then we are still checking it, or it was rejected. If it says Rejected, tap Why to read the reason.',
      ),
    ),
    chat('I want to close my account'),
    branch('Is your Job rejected?', [
      redirect('Your wallet balance is low', RouteNames.PackageList, 'To know more about wallet balanace.'),
      ...rejectionReasons(),
    ]),
  ]),
  article(
    'How do I edit a job post?',
    'Open JOBS and tap EDIT on the job post. Change what you like on the three pages. On the last page, tap Submit.',
    'You can change the salary, the locality, the requirements and your contact details, for example. The job title, the kind of work and the city stay as they are. If one of them is wrong, tap POST JOB and post the job again.',
    'After a change we may check the job post again.',
  ),
];

/**
 * An article and a branch of five rows. Three of the five are chat rows, so employers who are not
 * paying see only the two articles there. An answer that everybody needs therefore has to be an
 * article, which is also the only kind of row that the search finds.
 */
const general = () => [
  article(
    "Where do I find a candidate's details?",
    lines(
      'Open JOBS. A job post has two lists:',
      '• Responses: people who contacted you.',
      '• Unlock Database: more people who match the job.',
    ),
    'If you do not see the phone number of a candidate, unlock the candidate first. This costs money from your wallet or one of the unlocks in your plan.',
    'Everybody you have unlocked is listed under Unlocked, at the top of the page.',
    'Did you buy a Zentrovia Hiring Plan? Then your paid job posts do not have these lists. To hire people for them, call us on the number at the top of JOBS. If you see Missed Calls below a job post, tap it to see its candidates.',
  ),
  branch('Issues regarding the candidates', [
    article(
      'How do I get more calls?',
      lines(
        '• Ask only for what the job really needs. Tap EDIT on the job post. The bar at the top of the second page shows how many candidates you reach.',
        '• Compare your salary with what others near you pay.',
        '• If you see Check Our Suggestions on the job post, tap it.',
        '• If you see Boost on the job post, use it.',
        '• If you see Missed Calls below the job post, tap it and call these people back.',
      ),
      'You do not have to wait for calls. Tap Unlock Database on the job post, unlock people who match and call them yourself.',
    ),
    article(
      'How do I get candidates who fit the job?',
      'Say clearly whom you need. Open JOBS and tap EDIT on the job post. On the second page, choose the education, experience and English that the job needs, and describe the work in simple words.',
      'You can also choose people yourself. Tap Unlock Database on the job post, and use the filter to see only those who fit.',
    ),
    chat('I get no responses'),
    chat('The responses do not fit my job'),
    chat('The candidates who respond are not good'),
  ]),
];

/**
 * Four redirects, a WhatsApp row and one article. The last argument of a redirect is the text in
 * its panel, above all a hint at what the button leads to. Rows with `PackageList` open the
 * pricing page through `openPricing`, while `MyTransactions` is reached by plain navigation. The
 * invoice row is removed for employers who are not paying, which leaves five of the six. The
 * article gives no refund conditions itself but sends the reader to the refund policy, so these
 * are kept in one place.
 */
const wallet = () => [
  redirect('How do I recharge my wallet?', RouteNames.PackageList, 'To know more about recharging your wallet'),
  redirect('What do I get with a plan?', RouteNames.PackageList, 'To know more about plan details'),
  redirect('How do I change my plan?', RouteNames.PackageList, 'To know more about changing plans.'),
  redirect(
    'Why was money deducted from my wallet?',
    RouteNames.MyTransactions,
    'To know more about wallet deductions and transaction details',
  ),
  whatsapp('I need an invoice'),
  article(
    'After a payment: does my recharge expire, and can I get a refund?',
    'How long you can use the money depends on the plan that you buy. Check this on the RECHARGE page before you pay.',
    'Bonus money can expire, too. Before it does, you see the amount and the date on JOBS, under Wallet Balance.',
    'Do you want your money back? Tap SUPPORT and then Refund policy. There you find who can ask for a refund, until when and how.',
  ),
];

/** The questions and answers as a tree of up to four levels. */
export const buildFaq = (): HelpTreeNode[] => [
  branch('Have issues with the Job postings', jobPostings()),
  branch('General Issues', general()),
  branch('Zentrovia Wallet', wallet()),
  email('Refund related queries', 'Email Us'),
  email('Other Queries', 'Email Us'),
];
