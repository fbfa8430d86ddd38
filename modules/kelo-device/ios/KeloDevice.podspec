Pod::Spec.new do |s|
  s.name             = 'KeloDevice'
  s.version          = '1.0.0'
  s.summary          = 'What the libraries leave to the application itself'
  s.homepage         = 'https://kelo.invalid'
  s.license          = 'UNLICENSED'
  s.author           = 'Kelo'
  s.source           = { git: '' }
  s.platforms        = { ios: '18.0' }
  s.swift_version    = '5.9'
  s.static_framework = true
  s.source_files     = '**/*.swift'

  s.dependency 'ExpoModulesCore'
end
