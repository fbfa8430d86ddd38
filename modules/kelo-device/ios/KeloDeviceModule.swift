import ExpoModulesCore

public class KeloDeviceModule: Module {
  public func definition() -> ModuleDefinition {
    Name("KeloDevice")

    // For folders whose files can be downloaded again: iOS leaves them out of its backups.
    AsyncFunction("keepOutOfBackups") { (folder: URL) in
      var kept = folder
      var values = URLResourceValues()
      values.isExcludedFromBackup = true
      try kept.setResourceValues(values)
    }
  }
}
