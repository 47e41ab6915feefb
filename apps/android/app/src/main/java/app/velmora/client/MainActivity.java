package app.velmora.client;

import android.content.Intent;
import android.os.Bundle;
import androidx.activity.EdgeToEdge;
import com.getcapacitor.BridgeActivity;

public class MainActivity extends BridgeActivity {

    @Override
    protected void onCreate(Bundle savedInstanceState) {
        Intent intent = getIntent();
        // Otherwise, the plugin for shortcuts adds the link that starts the app to each of them.
        setIntent(new Intent());
        super.onCreate(savedInstanceState);
        EdgeToEdge.enable(this);

        // Android passes the old link, notification or shortcut again to an app that it restores.
        boolean isFromHistory = (intent.getFlags() & Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0;
        if (savedInstanceState == null && !isFromHistory) onNewIntent(intent);
    }
}
