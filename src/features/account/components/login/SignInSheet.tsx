export { LoginModal as SignInSheet } from './LoginModal';
