/*
 * Lays the received configuration over the defaults, so that readers find each expected key with a
 * usable value. Keys unknown to the defaults are dropped, except inside list items.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store';
import { isRecord, orDefault } from '#/net/shape';
import { type CreatorMetaData, creatorMetaDataDefaults, type Option } from './creatorMetaDataDefaults';
import type { SelectionField } from './types';

/** A configured value in the shape of its default. What is missing or of another kind keeps the default. */
function shaped(value: unknown, fallback: unknown): unknown {
  if (Array.isArray(fallback)) {
    const [model] = fallback;
    const fits = (item: unknown) =>
      isRecord(model)
        ? isRecord(item) && Object.keys(model).every((key) => typeof item[key] === typeof model[key])
        : typeof item === typeof model;
    // A list is taken whole or not at all. One option with a numeric value, or an empty list,
    // brings back the full default list.
    return Array.isArray(value) && value.length && value.every(fits) ? value : fallback;
  }
  if (!isRecord(fallback)) return orDefault(value, fallback);
  const given = isRecord(value) ? value : {};
  return Object.fromEntries(Object.entries(fallback).map(([key, each]) => [key, shaped(given[key], each)]));
}

/**
 * Memoised: the merged object stays the same until the configuration changes, so components do not
 * render again needlessly.
 */
export const selectCreatorMetaData = createSelector(
  (state: RootState) => state.creatorRegistration.creatorMetaData,
  (config) => shaped(config, creatorMetaDataDefaults) as CreatorMetaData,
);

const optionLists = {
  instagramFollowers: 'followersData',
  age: 'ageData',
  gender: 'genderData',
  highestContentViewCount: 'highestContentViewCountCountData',
  contentPerWeek: 'contentPerWeekData',
} as const;

export const optionsOf = (metaData: CreatorMetaData, field: SelectionField): Option[] =>
  metaData[optionLists[field]];
