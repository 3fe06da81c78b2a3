import { useCallback, useEffect, useState } from 'react';
import { type AppDispatch, useAppDispatch, useAppSelector } from '#/core/store';
import { logFailure } from '#/net';
import { getCreatorRegistrationStatus, type Registration } from './creatorRegistrationApi';
import {
  setAlreadyRegistered,
  setCreatorId,
  setKYC,
  setRegistrationStatus,
} from './creatorRegistrationSlice';

type Check = { token: string; hasFailed?: boolean };

export const isDecided = (status?: string) => status === 'approved' || status === 'rejected';

export function storeRegistration(dispatch: AppDispatch, record?: Registration) {
  dispatch(setAlreadyRegistered(!!record));
  dispatch(setRegistrationStatus(record?.status ?? ''));
  if (!record) return;
  dispatch(setCreatorId(record.id));
  dispatch(setKYC({ status: record.kycStatus, details: record.kycDetails }));
}

/** The signed-in shopper's registration. Unless disabled, it is checked on mount and after a sign-in. */
export function useCreatorRegistrationStatus(isEnabled = true) {
  const dispatch = useAppDispatch();
  const token = useAppSelector((state) => state.login.loginAccessToken);
  const status = useAppSelector((state) => state.creatorRegistration.registrationStatus);
  const [last, setLast] = useState<Check>();

  /** Resolves to the status, to null without a registration, and to undefined after a failure. */
  const checkCreatorRegistrationStatus = useCallback(async () => {
    setLast((check) => (check?.hasFailed ? undefined : check));
    try {
      const record = await getCreatorRegistrationStatus(token);
      storeRegistration(dispatch, record);
      setLast({ token });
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
    status,
    checkCreatorRegistrationStatus,
  };
}
