import SwiftUI
import Capacitor

public struct CapacitorView: UIViewControllerRepresentable {
    public func makeUIViewController(context: Context) -> CAPBridgeViewController {
        ClientViewController()
    }

    public func updateUIViewController(_ vc: CAPBridgeViewController, context: Context) {}
}

class ClientViewController: CAPBridgeViewController, UIGestureRecognizerDelegate {
    private lazy var backSwipe: UIScreenEdgePanGestureRecognizer = {
        let swipe = UIScreenEdgePanGestureRecognizer(target: self, action: #selector(goBack))
        swipe.edges = .left
        swipe.delegate = self
        return swipe
    }()

    override func viewDidAppear(_ animated: Bool) {
        super.viewDidAppear(animated)
        // On the web view itself, a page that follows a finger sideways, like tabs, could prevent the swipe.
        view.superview?.addGestureRecognizer(backSwipe)
    }

    // SwiftUI never asks this controller for the status bar's style. The bar follows the window's look instead.
    override func setStatusBarStyle(_ statusBarStyle: UIStatusBarStyle) {
        super.setStatusBarStyle(statusBarStyle)
        view.window?.overrideUserInterfaceStyle = statusBarStyle == .lightContent ? .dark : .light
    }

    // Sent as soon as the swipe is clear: at the release, some pages close by themselves, and Back would then
    // close the next one.
    @objc private func goBack(_ swipe: UIScreenEdgePanGestureRecognizer) {
        if swipe.state == .began {
            bridge?.plugin(withName: "App")?.notifyListeners("backButton", data: nil)
        }
    }

    // Leaves the page all its touches, except that a short swipe is no tap. By default, one recogniser would stop
    // all others.
    func gestureRecognizer(
        _ gestureRecognizer: UIGestureRecognizer,
        shouldRecognizeSimultaneouslyWith otherGestureRecognizer: UIGestureRecognizer
    ) -> Bool {
        !(otherGestureRecognizer is UITapGestureRecognizer)
    }
}
