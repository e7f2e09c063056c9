export const customerInfoGuest = {
  customer_addresses: [],
  customer_id: '74120398561274409518236650',
  do_not_sell_flag: false,
  loyalty_token: '',
  payments: [],
  phone: '',
  phone_extension: '',
  programs: [],
  promotions: [{ birth_date: '', contact_methods: [], promotion_id: '0' }],
  korvu_migrated: 'Null',
};
