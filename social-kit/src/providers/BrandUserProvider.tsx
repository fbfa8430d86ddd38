/*
 * Hands the brand's user names down the tree. Without a provider, or without names, readers get an
 * empty list, so they need no check for undefined.
 */
import { createContext, use, type PropsWithChildren } from 'react';

type BrandUsers = { brandUserNames: readonly string[] };

const BrandUserContext = createContext<BrandUsers>({ brandUserNames: [] });

/** Names the accounts that speak for the brand. */
export const BrandUserProvider = ({
  brandUserNames = [],
  children,
}: PropsWithChildren<Partial<BrandUsers>>) => (
  <BrandUserContext value={{ brandUserNames }}>{children}</BrandUserContext>
);

export const useBrandUserConfig = () => use(BrandUserContext);
