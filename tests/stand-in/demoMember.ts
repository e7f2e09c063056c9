/** An account that every run of the services knows. */
export const demoMember = {
  id: '40915327708264139955201837',
  email: 'pat@example.com',
  password: 'pizza',
  firstName: 'Pat',
  lastName: 'Rivera',
  phone: '+19725550123',
  points: 260,
};
