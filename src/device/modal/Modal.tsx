/** A window above everything else. `Modal.ios.tsx` says what iPhones need besides. */
export { Modal } from 'react-native';
