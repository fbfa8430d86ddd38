package com.kelo.device

import android.content.Context
import android.content.res.Configuration

/** The same context with a limit on how far texts are enlarged. All else follows the phone's settings. */
fun withTextUpTo(largest: Float, context: Context): Context {
  if (context.resources.configuration.fontScale <= largest) return context
  return context.createConfigurationContext(Configuration().apply { fontScale = largest })
}
