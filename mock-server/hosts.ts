/** The host of the pictures of menus, stores and rewards in the canned replies. */
export const pictureHost = 'https://pictures.brevaro.com';
