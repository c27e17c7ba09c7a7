import { bootstrapApplication } from '@angular/platform-browser';
import { AppComponent } from './app/app.component';
import { appConfig } from './app/app.config';
import { whenDeviceReady } from './app/core/navigation/phone-shell.service';
import './app/first-script';

whenDeviceReady(() => {
  // in a task of its own: running the scripts has kept a phone busy for long enough
  setTimeout(() => {
    bootstrapApplication(AppComponent, appConfig).catch((error: unknown) => console.error(error));
  });
});
