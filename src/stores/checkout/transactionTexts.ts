import type { WalletTransaction } from '@/api/endpoints/payments';

const charges: Partial<Record<string, string>> = {
  'Charged For DB Unlock': 'Database unlock for',
  'Charged For Candidate Response': 'Candidate Call for',
};

/** The texts of one row in the list of wallet transactions. */
export function transactionTexts({
  transaction_type,
  transaction_details = '',
  transaction_amount_display = '',
  invoice_url,
}: WalletTransaction) {
  const charge = charges[transaction_type];
  const [description = '', job = ''] = transaction_details.includes('Job') ? transaction_details.split('|') : [];
  return {
    label: charge ?? transaction_type,
    jobTitle: job.trim().replace('Job', '').replace(':', '').trim(),
    /** For a charge, the candidate for whom it was made. */
    description: charge ? description.trim() : transaction_details.replace(/\|.*/, '').trim(),
    invoice: !charge && !transaction_details ? invoice_url : undefined,
    amount: transaction_amount_display,
    isTaken: transaction_amount_display.includes('-'),
  };
}
