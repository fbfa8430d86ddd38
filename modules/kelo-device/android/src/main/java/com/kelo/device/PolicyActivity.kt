package com.kelo.device

import android.app.Activity
import android.content.ActivityNotFoundException
import android.content.Intent
import android.content.pm.PackageManager
import android.net.Uri
import android.os.Bundle

/** Opens the privacy policy for Health Connect, at the address in the manifest. It shows nothing itself. */
class PolicyActivity : Activity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    val info = packageManager.getActivityInfo(componentName, PackageManager.GET_META_DATA)
    val address = info.metaData?.getString("address")
    try {
      if (address != null) startActivity(Intent(Intent.ACTION_VIEW, Uri.parse(address)))
    } catch (_: ActivityNotFoundException) {
      // A phone without a browser.
    }
    finish()
  }
}
