import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store';
import { logFailure } from '#/net';
import { selectCreatorMetaData } from './creatorMetaData';
import { getCreatorStrings } from './creatorRegistrationApi';
import { setCreatorMetaData } from './creatorRegistrationSlice';

/** Loads the programme's configuration once per run. After a failure the next screen that uses it tries again. */
export function useCreatorsMetaData() {
  const dispatch = useAppDispatch();
  const isLoaded = useAppSelector((state) => state.creatorRegistration.isMetaDataLoaded);
  const creatorMetaData = useAppSelector(selectCreatorMetaData);

  useEffect(() => {
    if (isLoaded) return;
    getCreatorStrings().then(
      (config) => dispatch(setCreatorMetaData(config)),
      (error) => logFailure('creator configuration', error),
    );
  }, [dispatch, isLoaded]);

  return { creatorMetaData };
}
