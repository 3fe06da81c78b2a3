import { backgroundTask, on, type Worker } from '#/core/store';
import { apiEndPoints, send } from '#/net';
import {
  type FeedbackRequest,
  postUserFeedback,
  postUserFeedbackFailure,
  postUserFeedbackSuccess,
} from './userFeedbackSlice';

const postUserFeedbackSaga: Worker<FeedbackRequest> = async ({ jwtToken, request }) => {
  await send({ method: 'POST', url: apiEndPoints.userFeedback, params: request, jwtToken });
  return postUserFeedbackSuccess();
};

export const postUserFeedbackListSaga = backgroundTask(
  on(postUserFeedback, postUserFeedbackSaga, postUserFeedbackFailure, { ignoreWhileRunning: true }),
);
