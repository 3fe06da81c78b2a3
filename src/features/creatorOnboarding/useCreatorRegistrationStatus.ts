import { useCallback, useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store';
import { logFailure } from '#/net';
import { getCreatorRegistrationStatus } from './creatorRegistrationApi';
import { setAlreadyRegistered, setCreatorId, setKYC } from './creatorRegistrationSlice';

type Check = { token: string; status?: string; hasFailed?: boolean };

/** The signed-in shopper's registration. Unless disabled, it is checked on mount and after a sign-in. */
export function useCreatorRegistrationStatus(isEnabled = true) {
  const dispatch = useAppDispatch();
  const token = useAppSelector((state) => state.login.loginAccessToken);
  const [last, setLast] = useState<Check>();

  /** Resolves to the status, to null without a registration, and to undefined after a failure. */
  const checkCreatorRegistrationStatus = useCallback(async () => {
    setLast((check) => (check?.hasFailed ? undefined : check));
    try {
      const record = await getCreatorRegistrationStatus(token);
      dispatch(setAlreadyRegistered(!!record));
      if (record) {
        dispatch(setCreatorId(record.id));
        dispatch(setKYC({ status: record.kycStatus, details: record.kycDetails }));
      }
      setLast({ token, status: record?.status });
      return record?.status ?? null;
    } catch (error) {
      logFailure('creator status', error);
      setLast({ token, hasFailed: true });
      return undefined;
    }
  }, [dispatch, token]);

  useEffect(() => {
    if (isEnabled && token) checkCreatorRegistrationStatus();
  }, [isEnabled, token, checkCreatorRegistrationStatus]);

  const current = last?.token === token ? last : undefined;
  return {
    /** True from the first render until the first check, or a retry, has ended. */
    isFetching: isEnabled && !!token && !current,
    hasFailed: !!current?.hasFailed,
    status: current?.status,
    checkCreatorRegistrationStatus,
  };
}
