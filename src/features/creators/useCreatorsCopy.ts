import { createSelector } from '@reduxjs/toolkit';
import { type RootState, useAppSelector } from '#/core/store';
import { type CreatorsCopy, creatorsProgramMetaData } from './creatorsProgramMetaData';

export const selectCreatorsCopy = createSelector(
  (state: RootState) => state.creatorRegistration.creatorMetaData.gigs_metadata,
  (overrides): CreatorsCopy => ({ ...creatorsProgramMetaData, ...overrides }),
);

/** The texts of the gig screens: the built-in ones, overridden by the configuration's `gigs_metadata`. */
export const useCreatorsCopy = () => useAppSelector(selectCreatorsCopy);

/** Replaces the first occurrence of each `{name}`. */
export const fillPlaceholders = (text: string, values: Record<string, string | number>) =>
  Object.entries(values).reduce(
    (filled, [name, value]) => filled.replace(`{${name}}`, () => `${value}`),
    text,
  );
