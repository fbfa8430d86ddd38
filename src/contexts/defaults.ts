/** What a reader outside a provider gets: operations that do nothing. */
export const nothing = () => undefined;
export const no = () => false;
export const later = async () => undefined;
