export interface LedgerCustomer {
  id: number;
  employerId: number;
  name: string;
  phone_no: string;
}

export interface LedgerEntry {
  id: number;
  customer_id: number;
  date: string;
  amount: number;
  description: string | null;
  /** 1 the employer got, 0 the employer gave */
  transaction_type: number;
}
