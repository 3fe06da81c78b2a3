/*
 * Builds the accordion of payment methods and holds the state that its groups share. Each group
 * hands its choice to the same `onPay`, and a bank search fills `foundBanks`, which feeds the
 * sheet beside the accordion. On the way in, it may also ask for a fresh card token.
 */
import { type ReactNode, useEffect, useReducer, useState } from 'react';
import { Keyboard } from 'react-native';
import { useAppSelector, useAppStore } from '#/core/store';
import { CollapsibleGroup } from '#/ui';
import type { GatewayChoice } from '../gatewayChoices';
import { fetchCardToken } from '../newOrderSlice';
import { type Bank, methodIds, searchBanks, transformPaymentMethods } from '../paymentMethods';
import type { PaymentMethods } from '../types';
import { blankCardForm, CardMethod } from './CardMethod';
import { BankSearchSheet, NetBankingMethod } from './NetBankingMethod';
import { blankUpiForm, UPIMethod } from './UPIMethod';

type Props = {
  /**
   * Source of both the accordion's rows and the banks that a search looks through.
   */
  methods: PaymentMethods;
  /** Rupees. */
  amount: number;
  onPay: (choice: GatewayChoice) => void;
  /** The content of the groups other than UPI, cards and net banking, by method id. */
  otherGroups?: Record<number, ReactNode>;
};

/**
 * Merges a partial change into the form, so a field can send `{ vpa }` without losing the others.
 * `blank` counts on the first render only.
 */
const useForm = <Form extends object>(blank: Form) =>
  useReducer((form: Form, change: Partial<Form>) => ({ ...form, ...change }), blank);

/** Follows `usedCard`, because the payment info may arrive after the page has opened. */
function useFreshCards() {
  const { dispatch, getState } = useAppStore();
  const usedCard = useAppSelector((state) => state.newOrder.usedCard);
  useEffect(() => {
    // Read when the effect runs, not subscribed to: a new login token or a change of
    // `card_refetch` alone doesn't fetch again.
    const { newOrder, login } = getState();
    if (!usedCard || !newOrder.card_refetch) return;
    dispatch(
      fetchCardToken({ jwtToken: login.loginAccessToken, customer_id: newOrder.razorpay_customer_id }),
    );
  }, [usedCard, dispatch, getState]);
}

/** The accordion of payment methods. It renders a sheet too, so it belongs directly in a screen's root view. */
export function PaymentMethodList({ methods, amount, onPay, otherGroups }: Props) {
  useFreshCards();
  // Kept here and not in the groups, so that typed details don't depend on a group staying
  // mounted.
  const [upiForm, changeUpiForm] = useForm(blankUpiForm);
  const [cardForm, changeCardForm] = useForm(blankCardForm);
  const [searchText, setSearchText] = useState('');
  // Undefined before the first search and again after the sheet closes.
  const [foundBanks, setFoundBanks] = useState<Bank[]>();

  // The three built-in groups come after the spread, so they win over an entry of `otherGroups`
  // with the same id. An id without an entry has no content.
  const groups: Record<number, ReactNode> = {
    ...otherGroups,
    [methodIds.upi]: <UPIMethod amount={amount} onPay={onPay} form={upiForm} onChange={changeUpiForm} />,
    [methodIds.cards]: <CardMethod amount={amount} onPay={onPay} form={cardForm} onChange={changeCardForm} />,
    [methodIds.netBanking]: (
      <NetBankingMethod
        onPay={onPay}
        searchText={searchText}
        onChangeSearchText={setSearchText}
        onSearch={() => {
          Keyboard.dismiss();
          // Searches on request with the text as it stands, not on each keystroke.
          setFoundBanks(searchBanks(methods, searchText));
        }}
      />
    ),
  };
  return (
    <>
      <CollapsibleGroup
        data={transformPaymentMethods(methods)}
        titleKey="name"
        accordion
        logExpansions
        expandByDefault
        getExpandedByDefault={({ id }) => id === methodIds.upi}
      >
        {({ id }) => groups[id]}
      </CollapsibleGroup>
      <BankSearchSheet banks={foundBanks} onPay={onPay} onClose={() => setFoundBanks(undefined)} />
    </>
  );
}
