import UIKit
import Capacitor
import AppShortcutsPlugin

// Forwards the shortcuts of the app's icon. SwiftUI owns the window, and a scene delegate that
// implements scene(_:openURLContexts:) would take URL delivery away from App.swift's .onOpenURL.
class SceneDelegate: UIResponder, UIWindowSceneDelegate {
    private var launchShortcut: UIApplicationShortcutItem?

    func scene(_ scene: UIScene, willConnectTo session: UISceneSession, options connectionOptions: UIScene.ConnectionOptions) {
        launchShortcut = connectionOptions.shortcutItem
        // Before the view has appeared, the plugin isn't loaded and would miss the shortcut.
        NotificationCenter.default.addObserver(self, selector: #selector(forwardLaunchShortcut), name: .capacitorViewDidAppear, object: nil)
    }

    func windowScene(_ windowScene: UIWindowScene, performActionFor shortcutItem: UIApplicationShortcutItem, completionHandler: @escaping (Bool) -> Void) {
        forward(shortcutItem)
        completionHandler(true)
    }

    @objc private func forwardLaunchShortcut() {
        if let launchShortcut {
            forward(launchShortcut)
        }
        launchShortcut = nil
    }

    private func forward(_ shortcutItem: UIApplicationShortcutItem) {
        NotificationCenter.default.post(
            name: NSNotification.Name(AppShortcutsPlugin.notificationName),
            object: nil,
            userInfo: [AppShortcutsPlugin.userInfoShortcutItemKey: shortcutItem]
        )
    }
}
