/** Where the menus, stores and rewards of the canned replies say that their pictures are. */
export const pictureHost = 'https://pictures.brevaro.com';
