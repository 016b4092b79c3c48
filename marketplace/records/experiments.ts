/** Last digits of the user ids of employers who see the older candidate lists. */
export const olderLists = [3];

/** The app's experiments by file name. Each variant lists the last digits of the user ids that get it. */
export const experiments: Record<string, object> = {
  'quenvar_database_page_experiment.json': { database_page_experiment_configuration: { control: olderLists } },
  'mweb_checkout_redirection_experiment.json': { mweb_checkout_redirection_experiment: { test: [0, 2] } },
};
