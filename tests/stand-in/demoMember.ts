const plano = { city: 'Plano', state: 'TX', country: 'US', phone: '9725550123', type: 'P' };

/** An account that exists in every run of the services. */
export const demoMember = {
  id: '40915327708264139955201837',
  email: 'pat@example.com',
  password: 'pizza',
  firstName: 'Pat',
  lastName: 'Rivera',
  phone: '+19725550123',
  points: 260,
  addresses: [
    {
      ...plano,
      address_id: 'home',
      name: 'Home',
      address1: '1204 Elm Street',
      postal_code: '75024',
      is_default: true,
    },
    {
      ...plano,
      address_id: 'work',
      name: 'Work',
      address1: '88 Legacy Drive',
      postal_code: '75093',
      is_default: false,
    },
  ],
};

/** Another member, whose points are about to expire. */
export const expiringMember = {
  id: '58203311469907215538460172',
  email: 'sam@example.com',
  password: 'pizza',
  firstName: 'Sam',
  lastName: 'Okafor',
  phone: '+19725550147',
  points: 180,
  pointsExpireInDays: 10,
};
