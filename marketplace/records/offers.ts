/** End of the current offers. It is at midnight, so that the countdown doesn't restart with each request. */
const offerEnd = () => new Date().setHours(72, 0, 0, 0);

/** The current offers, for the banners and the checkout. */
export const currentOffers = () => ({
  auto_apply_code: {
    code: 'SAVE20',
    offer_name: 'Winter offer',
    is_festive_offer: false,
    text: '20% more balance on every wallet plan',
    text_mobile: '20% more balance on every wallet plan',
    expiry: offerEnd(),
    icon_mobile: '',
    icon_mobile_height: 25,
    icon_mobile_width: 25,
  },
  offer_banner_list: [
    {
      should_use_cta_banner: true,
      cta_title: 'Top up now',
      cta_sub_title: 'More job posts and unlocks',
      cta_button_text: 'Top-up',
      cta_text: 'Buy',
      mobile_title: 'Winter offer',
      web_title: 'Winter offer',
      mobile_description: '20% more balance on every wallet plan',
      web_description: '20% more balance on every wallet plan',
      expiry: offerEnd(),
    },
    {
      should_use_cta_banner: false,
      inner_background_color: 'yellow',
      outer_background_color: 'blue',
      mobile_title: 'Hire in 2 days',
      web_title: 'Hire in 2 days',
      mobile_description: 'Boost your job post and get more calls',
      web_description: 'Boost your job post and get more calls',
      expiry: '',
      mobile_image: '',
      icon_mobile_height: 60,
    },
  ],
  extra_offer_banner_text: { code: '', text: '', text_mobile: '', expiry: '' },
  payment_mode_specific_offer: { UPI: { text: 'Pay by UPI and save &#x20B9;25', payment_mode_discount: 25 } },
});
