import ExpoModulesCore

public class KeloDeviceModule: Module {
  public func definition() -> ModuleDefinition {
    Name("KeloDevice")

    // What lies there can be had again.
    AsyncFunction("keepOutOfBackups") { (folder: URL) in
      var kept = folder
      var values = URLResourceValues()
      values.isExcludedFromBackup = true
      try kept.setResourceValues(values)
    }
  }
}
