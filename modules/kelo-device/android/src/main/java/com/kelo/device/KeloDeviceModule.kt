package com.kelo.device

import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import android.media.AudioManager
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class KeloDeviceModule : Module() {
  /** When headphones are pulled out, Android says so just before the sound goes on through the speaker. */
  private val noisy = object : BroadcastReceiver() {
    override fun onReceive(context: Context, intent: Intent) = sendEvent("onHeadphonesGone")
  }

  override fun definition() = ModuleDefinition {
    Name("KeloDevice")

    Events("onHeadphonesGone")

    OnCreate {
      appContext.reactContext?.registerReceiver(noisy, IntentFilter(AudioManager.ACTION_AUDIO_BECOMING_NOISY))
    }

    OnDestroy {
      appContext.reactContext?.unregisterReceiver(noisy)
    }
  }
}
