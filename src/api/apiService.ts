import { callAPIs, STATUS } from './callAPIs';
import * as account from './endpoints/account';
import * as businessTools from './endpoints/businessTools';
import * as candidates from './endpoints/candidates';
import * as company from './endpoints/company';
import * as feedback from './endpoints/feedback';
import * as jobForm from './endpoints/jobForm';
import * as jobPosts from './endpoints/jobPosts';
import * as payments from './endpoints/payments';
import * as support from './endpoints/support';
import * as webConfig from './endpoints/webConfig';
import * as staticContent from './staticContent';

/** Every request that the app can make, and the call that turns its outcome into a result. */
export const apiService = {
  STATUS,
  callAPIs,
  ...account,
  ...jobPosts,
  ...jobForm,
  ...candidates,
  ...payments,
  ...feedback,
  ...support,
  ...company,
  ...businessTools,
  ...webConfig,
  ...staticContent,
};
