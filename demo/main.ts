/*
 * Starts the demo server, then prints its address, the shared credentials and the accounts to sign
 * in with, or the reason why it failed.
 */
import { findEmployee, MPIN, OTP, PASSWORD, signIns } from './people';
import { startServer } from './server';

/**
 * An argument wins over DEMO_PORT, which wins over 4010.
 */
const port = Number(process.argv[2] ?? process.env.DEMO_PORT ?? 4010);

startServer(port, console.warn).then(
  ({ port }) => {
    console.log(`Demo API: http://localhost:${port}`);
    console.log(`Password ${PASSWORD}, MPIN ${MPIN}, one-time password ${OTP}`);
    for (const { id, who } of Object.values(signIns)) console.log(`${id}  ${findEmployee(id)?.name}: ${who}`);
  },
  (error: Error) => {
    console.error(`The demo API cannot start: ${error.message}`);
    process.exitCode = 1;
  },
);
