/*
 * Holds the banks, wallets and UPI apps that the earlier checkout offers, starting from built-in
 * lists that remote answers then refine. The UPI settings have to be loaded before the phone's
 * apps are passed in, since the order and the exclusions are applied at that moment. One request
 * for banks and outages refreshes the full bank list, narrows the short one, flags wallets and
 * hands the remaining outages to the saved methods. The sheet with all entries shows the list as
 * it was when the sheet opened.
 */
import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { getBankListAndOutages, type VendorMethod } from '@/api/endpoints/payments';
import { getUPIAppsConfig } from '@/api/staticContent';
import { STATUS } from '@/core/ApiResult';
import { startTransaction } from '@/core/startTransaction';
import { observeFields } from '@/core/stores/observeFields';
import type { InstalledUpiApp } from '@/platform/interfaces';
import { isBankDown } from '../cardOutages';
import { paymentIcon } from '../PaymentConstants';
import type { SavedMethods } from './SavedMethods';

interface QuickMethod {
  id: string;
  name: string;
  imageSource: { uri: string };
  type: 'WALLET' | 'NB';
  isSelected: boolean;
  outage?: boolean;
}

const quickMethod =
  (type: QuickMethod['type'], folder: 'banks' | 'wallets') =>
  (id: string, name: string, icon: string): QuickMethod => ({
    id,
    name,
    imageSource: { uri: paymentIcon(folder, icon) },
    type,
    isSelected: false,
  });
const bank = quickMethod('NB', 'banks');
const wallet = quickMethod('WALLET', 'wallets');

const moreWallets = [
  { bank_code: 'PAYTM', bank_name: 'PayTm' },
  { bank_code: 'AMAZONPAY', bank_name: 'Amazon Pay' },
  { bank_code: 'FREECHARGE', bank_name: 'FreeCharge' },
  { bank_code: 'MOBIKWIK', bank_name: 'Mobikwik' },
  { bank_code: 'JIOMONEY', bank_name: 'JIO Money' },
  { bank_code: 'PAYZAPP', bank_name: 'PAYZAPP Wallet' },
  { bank_code: 'PAYUMONEY', bank_name: 'PAYU Money' },
];

/**
 * A method without a description counts as '', which sorts before all names.
 */
const lowerName = ({ description = '' }: VendorMethod) => description.toLowerCase();

/** Banks, wallets and the phone's UPI apps. */
export class OtherMethods {
  wallets: readonly QuickMethod[] = [wallet('PAYTM', 'PayTm', 'paytm'), wallet('AMAZONPAY', 'Amazon Pay', 'amazonpay')];
  banks: readonly QuickMethod[] = [
    bank('NB_HDFC', 'HDFC', 'hdfc'),
    bank('NB_AXIS', 'AXIS', 'axis'),
    bank('NB_SBI', 'SBI', 'sbi'),
    bank('NB_ICICI', 'ICICI', 'icici'),
  ];
  moreBanks: readonly (VendorMethod & { outage: boolean })[] = [];

  intentUpiList: readonly InstalledUpiApp[] = [];
  /** Package names of the UPI apps that are listed first, in this order. */
  definedUPILIST: readonly string[] = [
    'com.google.android.apps.nbu.paisa.user',
    'in.org.npci.upiapp',
    'net.one97.paytm',
    'com.phonepe.app',
  ];
  /** Package names of the UPI apps that are never offered. */
  excludeUPIList: readonly string[] = ['com.axis.mobile'];

  /** Whether the sheet with all wallets (`viewAllFrom` 1) or all banks (2) is open. */
  isBankListPopupShow = false;
  viewAllFrom = 1;
  viewAllTitle = '';
  viewAllData: readonly object[] = [];
  readonly #saved: SavedMethods;

  constructor(saved: SavedMethods) {
    this.#saved = saved;
    // These lists are tracked by reference, so a change shows when a whole new array is assigned.
    // Changing an entry in place would go unnoticed.
    observeFields(this, {
      wallets: observableRef,
      banks: observableRef,
      moreBanks: observableRef,
      intentUpiList: observableRef,
      definedUPILIST: observableRef,
      excludeUPIList: observableRef,
      viewAllData: observableRef,
    });
  }

  async getUPIAppsConfig(): Promise<void> {
    const file = await getUPIAppsConfig();
    if (!file) return;
    // A file without one of these fields empties that list, while a missing file leaves both lists
    // as they were.
    this.definedUPILIST = file.upi_apps_order ?? [];
    this.excludeUPIList = file.upi_exclude_list ?? [];
  }

  /** Moves the preferred apps to the front. Each swaps places with the app that was there. */
  setIntentUpiList(apps: readonly InstalledUpiApp[]): void {
    // `filter` returns a new array, so the swaps below leave the caller's list alone.
    const list = apps.filter(({ packageName }) => !this.excludeUPIList.includes(packageName));
    // The front place to fill next. A preferred app that isn't installed doesn't use one up. With
    // apps [A, B, C] and the order [C, X, A], C swaps with A to give [C, B, A], X is skipped, and
    // A swaps with B to give [C, A, B].
    let next = 0;
    for (const name of this.definedUPILIST) {
      const place = list.findIndex(({ packageName }) => packageName === name);
      if (place < 0) continue;
      [list[next], list[place]] = [list[place]!, list[next]!];
      next += 1;
    }
    this.intentUpiList = list;
  }

  async setBankListAndOutage(): Promise<void> {
    const trace = startTransaction('juspay-bank-list');
    const answer = await callAPIs(getBankListAndOutages());
    trace?.finish();
    if (answer.status === STATUS.ERROR) return;
    const { payment_methods = [], outage: outages = [] } = answer.data;
    const downBanks = outages.filter(({ payment_method_type }) => payment_method_type === 'NB');
    const downWallets = outages.filter(({ payment_method_type }) => payment_method_type === 'WALLET');
    this.#saved.outages = outages.filter((one) => !downWallets.includes(one));
    this.moreBanks = payment_methods
      .filter(({ payment_method_type }) => payment_method_type === 'NB')
      .sort((one, other) => (lowerName(one) < lowerName(other) ? -1 : 1))
      .map((one) => ({ ...one, outage: isBankDown(outages, one, 'NB') }));
    // The short lists are matched by `payment_method`, such as 'NB_SBI', whereas `isBankDown`
    // compares `juspay_bank_code`.
    const isIn = (list: readonly VendorMethod[], id: string) => list.some((one) => one.payment_method === id);
    // Needs `moreBanks` from the step above. It narrows the current list, so a bank that one
    // answer lacks stays away after later answers too.
    this.banks = this.banks
      .filter(({ id }) => isIn(this.moreBanks, id))
      .map((one) => ({ ...one, outage: isIn(downBanks, one.id) }));
    this.wallets = this.wallets.map((one) => ({ ...one, outage: isIn(downWallets, one.id) }));
  }

  toggleBankListPopup(show: boolean, from = 1): void {
    this.viewAllFrom = from;
    if (show && from === 1) Object.assign(this, { viewAllTitle: 'Wallets', viewAllData: moreWallets });
    if (show && from === 2) Object.assign(this, { viewAllTitle: 'Bank List', viewAllData: this.moreBanks });
    this.isBankListPopupShow = show;
  }
}
