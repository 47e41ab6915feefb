import UIKit
import UserNotifications
import Capacitor
import FirebaseCore
import FirebaseMessaging

class AppDelegate: NSObject, UIApplicationDelegate, UNUserNotificationCenterDelegate {
    private var launchNotification: UNNotificationResponse?

    func application(_ application: UIApplication, didFinishLaunchingWithOptions launchOptions: [UIApplication.LaunchOptionsKey: Any]?) -> Bool {
        try? endFormerSession()
        // configure() ends an app that was built without Firebase's settings.
        if FirebaseOptions.defaultOptions() != nil {
            FirebaseApp.configure()
        }
        // iOS delivers the notification that starts the app only to a delegate that is set by now. Capacitor's own
        // comes later, with the web view, and replaces this one.
        UNUserNotificationCenter.current().delegate = self
        NotificationCenter.default.addObserver(self, selector: #selector(forwardLaunchNotification), name: .capacitorViewDidAppear, object: nil)
        return true
    }

    // The keychain outlives the app, so a new installation would start logged in and skip a first start's questions.
    // Only the client's tokens are deleted: bonuses and votes are counted by the device's id.
    private func endFormerSession() throws {
        // Deleted with the app, unlike the keychain. If the phone is still locked after a restart, reading throws.
        let installation = KeyValueStore.standard
        guard try installation.get("hasStarted", as: Bool.self) == nil else { return }
        try installation.set("hasStarted", value: true)
        for token in ["access", "refresh"] {
            // As SecureStoragePlugin stores them.
            let item: [CFString: Any] = [
                kSecClass: kSecClassGenericPassword,
                kSecAttrService: "cap_sec",
                kSecAttrAccount: Data(token.utf8)
            ]
            SecItemDelete(item as CFDictionary)
        }
    }

    func userNotificationCenter(
        _ center: UNUserNotificationCenter,
        didReceive response: UNNotificationResponse,
        withCompletionHandler completionHandler: @escaping () -> Void
    ) {
        launchNotification = response
        completionHandler()
    }

    @objc private func forwardLaunchNotification() {
        if let launchNotification {
            let center = UNUserNotificationCenter.current()
            center.delegate?.userNotificationCenter?(center, didReceive: launchNotification, withCompletionHandler: {})
        }
        launchNotification = nil
    }

    // The backend sends its notifications through Firebase, so it needs Firebase's token, not Apple's.
    func application(_ application: UIApplication, didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data) {
        Messaging.messaging().apnsToken = deviceToken
        Messaging.messaging().token { token, error in
            if let error {
                NotificationCenter.default.post(name: .capacitorDidFailToRegisterForRemoteNotifications, object: error)
            } else {
                NotificationCenter.default.post(name: .capacitorDidRegisterForRemoteNotifications, object: token)
            }
        }
    }

    func application(_ application: UIApplication, didFailToRegisterForRemoteNotificationsWithError error: Error) {
        NotificationCenter.default.post(name: .capacitorDidFailToRegisterForRemoteNotifications, object: error)
    }

    func application(
        _ application: UIApplication,
        configurationForConnecting connectingSceneSession: UISceneSession,
        options: UIScene.ConnectionOptions
    ) -> UISceneConfiguration {
        let configuration = UISceneConfiguration(name: nil, sessionRole: connectingSceneSession.role)
        configuration.delegateClass = SceneDelegate.self
        return configuration
    }

    func application(
        _ application: UIApplication,
        supportedInterfaceOrientationsFor window: UIWindow?
    ) -> UIInterfaceOrientationMask {
        ApplicationDelegateProxy.shared.application(application, supportedInterfaceOrientationsFor: window)
    }
}
