package com.kelo.device

import android.content.Context
import android.content.res.Configuration

/** The same context, with texts enlarged no further than this; all else follows the phone's settings. */
fun withTextUpTo(largest: Float, context: Context): Context {
  if (context.resources.configuration.fontScale <= largest) return context
  return context.createConfigurationContext(Configuration().apply { fontScale = largest })
}
