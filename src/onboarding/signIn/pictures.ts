/* Packaged with the application: behind the sign-in when the hosted picture is out of reach, and in its sheet. */
export const introPicture = require('../../../assets/onboarding/onboarding-background.webp');
export const drawerPicture = require('../../../assets/onboarding/onboarding-drawer-background.webp');
