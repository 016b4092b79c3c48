/**
 * Every fixed text of the app. Where screens join texts, numbers and names into a sentence, a comment shows how:
 * the other languages word their texts so that the same join reads well.
 */
export const en = {
  yes: 'YES',
  no: 'NO',
  ok: 'Ok',
  submit: 'Submit',
  save: 'Save',
  edit: 'EDIT',
  select: 'Select',
  choose_one: 'Choose One',
  view_all: 'View All',
  show_more: 'show more',
  show_less: 'show less',
  // `Sort By: Location`
  sort: 'Sort',
  filter: 'Filter',
  chat_wth_us: 'Chat with us',
  please_wait: 'Please wait...',
  something_went_wrong: 'Something went wrong, please try again later.',
  no_internet: 'Internet connection seems missing, please try again later.',
  may_have_arrived: 'It may have arrived already. Do you want to send it again?',
  first_version_stands: 'What you sent first has arrived, without your later changes.',
  not_known_if_done: 'No answer has come, so it isn’t known whether this has worked. Please look before you try again.',
  feedback_may_have_come:
    'No answer has come, so it isn’t known whether your feedback has arrived. You can send it again.',
  call_may_come:
    'No answer has come, so it isn’t known whether your request has arrived. Please wait for a call before you ask again.',
  not_known_if_posted:
    'No answer has come, so it isn’t known whether your job is posted. Please submit it again: the app looks first whether it is there.',
  post_may_be_there:
    'Your job may be posted already. Please look at your job list first. Do you want to post it again?',
  post_not_kept:
    'Your unfinished job post isn’t saved: your phone is full, and it couldn’t be sent. Please finish it before you close the app.',
  not_known_if_posted_for_account:
    'No answer has come, so it isn’t known whether your job is posted. Please sign in and look before you post it again.',
  posted_sign_in: 'Your job is posted. Please sign in with an OTP to see it.',
  earlier_payment_not_checked:
    'It isn’t known whether your earlier payment for this plan went through. Please look at your bank account first. Do you want to pay again?',
  may_be_unlocked: 'This may be unlocked already. Please look under “Unlocked” first. Do you want to unlock it again?',
  not_known_if_unlocked:
    'No answer has come, so it isn’t known whether the number is unlocked. Please look under “Unlocked”.',
  not_known_if_sent: 'No answer has come. The messages may have been sent all the same.',
  otp_may_be_used: 'This OTP may have been used in your last try. Please ask for a new one.',
  first_password_holds: 'Your password is the one that you entered first.',

  // What a screen reader says of buttons without words
  back: 'Back',
  menu: 'Menu',
  close: 'Close',
  dismiss: 'Dismiss',
  loading: 'Loading',
  previous: 'Previous',
  next: 'Next',
  previous_month: 'Previous month',
  next_month: 'Next month',
  previous_page: 'Previous page',
  next_page: 'Next page',
  // `Page 2`
  page: 'Page',
  more_options: 'More options',
  read_more: 'Read more',
  information: 'Information',
  notifications: 'Notifications',
  search: 'Search',
  clear_search: 'Clear search',
  send: 'Send',
  // Alone, and `Help: Department`
  help: 'Help',
  // `Filter, applied`
  applied: 'applied',
  // `Number of Openings: fewer`
  fewer: 'fewer',
  more: 'more',
  // `Add: Route knowledge`, and so with the next two
  add: 'Add',
  remove: 'Remove',
  must_have: 'Must have',
  show_password: 'Show password',
  hide_password: 'Hide password',
  edit_job_post: 'Edit job post',
  relevant: 'Relevant',
  not_relevant: 'Not relevant',
  helpful: 'Helpful',
  not_helpful: 'Not helpful',
  company_profile: 'Company profile',
  choose_logo: 'Choose a logo',
  upload_logo: 'Upload a new logo',
  add_photos: 'Add photos',
  // `Delete photo 3`
  delete_photo: 'Delete photo',

  change_language: 'Change Language',
  select_language: 'Select Language',
  account: 'ACCOUNT',
  rate_us: 'Rate Us',
  share: 'Share',
  logout: 'Logout',
  are_you_sure_you_want_to_logout: 'Are you sure you want to Logout?',
  link_of_another_account: 'This link belongs to another account. Do you want to log out here and open it?',

  verifying: 'Verifying...',
  signing_up: 'Signing up...',
  sending_otp: 'Sending OTP...',
  welcome_back: 'Welcome Back',
  // `Please enter your password for account ⏎ 9876543210 to continue`
  please_enter_your_password_for_account: 'Please enter your password for account',
  to_continue: 'to continue',
  verification_code: 'Verification Code',
  // `Please enter OTP that we sent on ⏎ 9876543210`
  please_enter_otp_that_we_sent_on: 'Please enter OTP that we sent on',
  // `Enter OTP sent at ⏎ 9876543210`; the other languages put the number first
  enter_otp_sent_at: 'Enter OTP sent at',
  // Alone on a button, and `RESEND OTP`
  resend: 'RESEND',
  confirm: 'CONFIRM',

  post_job: 'POST JOB',
  job_details: 'Job Details',
  job_descriptions: 'Job Descriptions',
  company_details: 'Company Details',
  i_want_to_hire_a: 'I Want To Hire A',
  telecaller: 'Telecaller',
  jobtitle_too_short: 'Job title should be minimum of 4 characters',
  select_department: 'Select Department',
  select_job_role: 'Select Job Role',
  in_the_city: 'In The City',
  select_your_city: 'Select your city',
  select_city_first: 'Please select a city first',
  for_the_locality: 'For The Locality',
  select_your_locality: 'Select your locality',
  i_will_pay_a_monthly_salary_of: 'I Will Pay A Monthly Salary Of',
  additional_bonus_radio: 'Do you offer bonus in addition to monthly salary?',
  no_of_staff_i_need: 'No Of Staff I Need',
  candidates_minimum_qualification_should_be: "Candidate's Minimum Qualification Should Be",
  less_10th_pass: '<10th pass',
  tenth_pass_or_above: '10th pass or above',
  twelve_pass_or_above: '12th pass or above',
  graduate: 'Graduate / Post Graduate',
  candidates_minimum_work_experience_must_be: "Candidate's Minimum Work Experience Must Be",
  zero_to_six: '0 - 6 months',
  one_to_two_year: '1 to 2 years',
  more_than_two_years: 'More than 2 years',
  gender_of_the_staff_should_be: 'Gender Of The Staff Should Be',
  male: 'Male',
  female: 'Female',
  both: 'Both',
  candidates_english_speaking_skill_should_be: "Candidate's English Speaking Skill Should Be",
  does_not_speak_english: 'Does not speak english',
  speaks_thoda_english: 'Speaks thoda english',
  speaks_good_english: 'Speaks good english',
  speaks_fluent_english: 'Speaks fluent english',
  have_skills_for_the_staff: 'Must-Have Skills For The Staff',
  tap_star_of_must_have: 'Tap the star of a skill that candidates must have',
  must_have_req: 'Must have requirements(Please input ONLY must have requirements)',
  calls_within: 'I want calls from candidates within',
  work_from_home: 'Is it a Work From Home Job?',
  additional_charges_radio: 'Is there any security deposit charged to the candidate (Eg. Uniform, Kit, Bike)? *',
  describe_the_job_role_for_the_staff: 'Describe The Job Role For The Staff',
  work_timings: 'Work Timings',
  interview_would_be_done_between: 'Interview Would Be Done Between',
  ok_with_twenty_calls: 'Are you okay with receiving 20 calls/day?',
  // Said of any character outside English letters, digits and signs
  invalid_text: 'Entered text is invalid',
  name_of_my_company: 'Name Of My Company',
  contact_person: 'Contact Person / Recruiter Name',
  email_id: 'Email Id',
  phone_number: 'Phone Number',
  my_company_address: 'My Company Address',
  asking_job_seeker_for_any_kind_of_payment_is_strictly_prohibited:
    'Asking job seeker for any kind of payment is strictly prohibited',

  job_list: 'Job List',
  // `Posted on : 12 Jan`
  posted_on: 'Posted on',
  // `₹10K - ₹15K/month`
  month: 'month',
  // `12 / Response`
  response: 'Response',
  active: 'Active',
  not_active: 'Not Active',
  under_review: 'Under Review',
  rejected: 'Rejected',
  why: 'Why',
  rejection_reason: 'Rejection Reason',
  activate_job: 'Activate',
  deactivate_job: 'Deactivate',
  hide_job: 'Hide Job',
  unhide_job: 'Unhide Job',
  unlock_database: 'Unlock Database',
  job_post_sent: 'Your job post has been sent',
  comparing_job_post: 'We are comparing it with similar jobs in your area',
  job_post_sent_for_ac: 'Your job post has been sent for Activation',
  job_post_sent_for_deac: 'Your job post has been sent for De-Activation',
  // `You will start getting calls on 9876543210`
  you_will_start_getting_calls_on: 'You will start getting calls on',
  do_you_have_a_new_requirement: 'Do you have a new requirement?',
  how_likely: 'How likely are you to recommend our App?',
  thank_you: 'Thank you',
  complete_your_profile_to_increase_visibility: 'Complete your Profile to Increase Visibility',

  // The three lists of candidates of a job
  contacted: 'Responses',
  matched: 'Database',
  unlocked: 'Unlocked',
  no_candidates_are_available_for_this_job_right_now: 'No candidates are available for this job right now',
  new_candidates: 'New Candidates',
  location: 'Location',
  qualification: 'Qualification',
  english_requirements: 'English Requirements',
  experience: 'Experience',
  gender: 'Gender',
  call: 'Call',
  whatsapp: 'Whatsapp',
  sms: 'SMS',
  talked: 'Talked',
  have_not_talked: 'Have Not Talked',
  called_for_interview: 'Called For Interview',
  interviewed: 'Interviewed',
  hired: 'Hired',

  wallet_balance: 'Wallet Balance',
  available_balance: 'Available Balance',
  my_transactions: 'My Transactions',
  recharge: 'RECHARGE',
  recharge_now: 'Recharge Now',
  recharge_later: 'Recharge Later',
  recharge_now_to_unlock_database_and_start_receiving_calls:
    'Recharge now to unlock database and start receiving calls',
  // `You've Selected: Starter`
  youve_selected: "You've Selected:",
  plan_price: 'Plan Price',
  // `GST @ 18%`
  gst: 'GST',
  amount_payable: 'Amount Payable',
  payment_methods: 'Payment Methods',
  add_card: 'Add Card',
  number: 'Number',
  // `Expiry Date (MM/YY)`
  expiry_date: 'Expiry Date',
  name: 'Name',
  save_card: 'Save Card',
  please_enter_card_number: 'Please Enter Card Number',
  please_enter_upi_id: 'Please Enter UPI ID',

  payment_status: 'Payment Status',
  // `Payment Pending`, `Payment Failed`, `Payment Successful`
  payment: 'Payment',
  pending: 'Pending',
  failed: 'Failed',
  successful: 'Successful',
  please_wait_while_we_process_your_transaction: 'Please wait while we process your transaction.',
  // `Your ₹499 payment has failed`
  your: 'Your',
  payment_has_failed: 'payment has failed',
  // `The payment was not successful. ⏎ If money was deducted from … 7 working days (Don't worry)`
  the_payment_was_not_successful: 'The payment was not successful.',
  if: 'If',
  money: 'money',
  was_deducted_from_your_mode_of_payment:
    'was deducted from your mode of payment, it will be refunded within 7 working days',
  dont_worry: "Don't worry",
  // The order's number follows
  we_are_waiting_for_your_payment:
    'Your payment is processing. Incase if your money is debited, the amount will be credited to the wallet.\nTransaction Ref: #',
  you_can_try_again_by_clicking_below: 'You can try again by clicking below.',
  retry_payment: 'Retry Payment',
  add_new_jobs_or_activate: 'Add New Jobs Or Activate Previously Posted Jobs',
  jobs: 'JOBS',
  back_to_dashboard: 'Back to Jobs',

  my_details: 'My Details',
  // `60% Profile Complete`
  profile_complete: 'Profile Complete',
  // `+ Add Company Description`
  add_comany_name: 'Add Comany Name',
  add_company_description: 'Add Company Description',
  basic_details: 'Basic Details',
  established_year: 'Est. Year',
  // `+ Add No. of Employees`, `+ Add GST Number`
  no_of_employees: 'No. of Employees',
  gst_number: 'GST Number',
  industry_type: 'Industry Type',
  not_a_picture: 'This file can’t be shown as a picture. Please choose another one.',
  enter_your_office_address: 'Enter Your Office Address',
  no_address_found: 'No address found',
  sharing_exact_address_will_help_candidates_to_reach_you_easily:
    'Sharing exact address will help candidates to reach you easily.',
  office_gallery: 'Office Gallery',
  room_for_ten_photos: 'There is room for 10 photos',
  helps_candidates_to_know_more_about_your_work_place: 'Helps candidates to know more about your work place',
  perks_and_benefits: 'Perks & Benefits',

  help_and_support: 'Help and Support',
  email: 'Email',
  chat: 'Chat',
  tips: 'TIPS',
  comments: 'Comments',
};

/** A text for every key: a language that lacks one doesn't compile. */
export type Texts = typeof en;
