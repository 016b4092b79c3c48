/**
 * Holds the two long legal texts that `buildHelpContent` puts into the help content, each as the
 * `desc` of a titled text. They are plain strings, so each build can share them, and a caller who
 * overwrites `desc` changes only its own copy of the content. Line breaks inside the backticks are
 * part of the text: a blank line separates sections, a heading is just a line of its own, and
 * indenting the lines would show up on the screen. The text names the "Refund policy" tile, so it
 * has to match `TAB_NAMES`.
 */
export const termsAndConditions = `These terms apply when you use Quenvar, the Zentrovia app for employers. By using the app you agree to them.

Who can use Quenvar
You can use the app if you hire people in India for your own business or home. Consultancies are not allowed. Give your true name, address and phone number. Keep your password and the codes that we send you to yourself, because you are responsible for what is done with your account.

Your job posts
Post only jobs that really exist. Be honest about the work, the pay, the place and the hours. Follow Indian labour law, for example on minimum wages and on the age of workers. We check job posts and may reject them. When you post a job, you allow us to show it to candidates, together with your company name, address and phone number.

No money from candidates
Never ask a candidate to pay for a job or an interview. If the form asks about a security deposit, for example for a uniform, answer truthfully.

Candidates' details
Use phone numbers and resumes only to fill your job. Do not sell them or pass them on. Indian data protection law applies to you, too. Treat every candidate fairly, and stop calling people who ask you to.

Plans and payments
Check what a plan includes before you buy it. Prices are in Indian rupees, and GST is added when you pay. Calls from candidates and unlocked phone numbers are charged to your wallet or count towards the limits of your plan. Plans and bonus money are valid for a limited time. For money back, see Refund policy under SUPPORT.

What we cannot promise
We bring you and candidates together. We do not employ them, and we cannot promise that you will find the right person. Check identity, papers and experience yourself before you hire.

If you break these terms
We may reject your job posts or restrict your account. If you think that we made a mistake, call or write to us. Our phone number and e-mail address are at the end of this page.

Changes, closing your account and law
We may change these terms. The latest ones are always here in the app. If you no longer want to use it, ask our support to close your account. Indian law applies.`;

/**
 * The FAQ's wallet article refers to this text for who can ask for a refund, until when and how,
 * so those three headings need to stay answered here. The steps quote labels from JOBS and
 * RECHARGE and must follow them if they change. The time limit is left to the rules of each plan,
 * so no number of days is given for it. The last sentence counts on a screen that shows the
 * contact details below the text.
 */
export const refundPolicy = `Who can ask for a refund
You can ask for your money back if you paid for a plan with our money-back guarantee and are not satisfied with it. Not every plan has this guarantee. Please give it a little time first: it usually takes at least 2 days to find the right candidate.

Until when
The time limit for a refund depends on your plan. To read the rules, tap the money-back banner on the RECHARGE page. After the time limit we cannot refund the plan.

How to ask for it
1. Open JOBS and scroll down to the end of your job posts.
2. Look for "100% Refund Available" and tap Initiate Refund.
3. Confirm, or fill in the form if one opens. Check your answers before you send it.
4. If you get a ticket ID, write it down. With it we find your request quickly.

What happens then
We check your request against the rules of your plan and tell you the result.

You do not see "100% Refund Available"? Then you cannot ask for a refund in the app at the moment. If you think that this is wrong, call or write to us. Our phone number and e-mail address are at the end of this page.`;
