package com.morvella.printers

import android.util.Base64
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import kotlin.concurrent.thread
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.withContext

/** Hands the app's calls on to a thread that may wait for printers. */
class LabelPrintersModule : Module() {
  private val whenNeeded = lazy {
    LabelPrinters(appContext.reactContext?.applicationContext ?: throw Exceptions.ReactContextLost())
  }
  private val printers by whenNeeded

  override fun definition() = ModuleDefinition {
    Name("LabelPrinters")

    AsyncFunction("list") Coroutine { -> withContext(Dispatchers.IO) { printers.list() } }
    AsyncFunction("open") Coroutine { id: String -> withContext(Dispatchers.IO) { printers.open(id) } }
    AsyncFunction("connect") Coroutine { address: String, port: Int, timeout: Int ->
      withContext(Dispatchers.IO) { printers.connect(address, port, timeout) }
    }
    AsyncFunction("write") Coroutine { id: String, data: String ->
      withContext(Dispatchers.IO) { printers.write(id, Base64.decode(data, Base64.DEFAULT)) }
    }
    AsyncFunction("read") Coroutine { id: String, timeout: Int ->
      withContext(Dispatchers.IO) { Base64.encodeToString(printers.read(id, timeout), Base64.NO_WRAP) }
    }
    AsyncFunction("close") Coroutine { id: String -> withContext(Dispatchers.IO) { printers.close(id) } }

    // Closing can wait for a printer.
    OnDestroy { if (whenNeeded.isInitialized()) thread { printers.closeAll() } }
  }
}
