namespace Zarnok.Ombra.Internal;

/// <summary>What is the same on every platform: the start, and the way of the library's events.</summary>
public abstract class OmbraSdkBase(OmbraPreferences preferences, OmbraEventExecutor executor, OmbraSdkCallbacks callbacks,
    OmbraLogger logger)
{
    bool _isInitialized;

    /// <summary>Only the first call counts, even if it fails.</summary>
    public void Initialize(OmbraSdkInitializationMode mode)
    {
        if (_isInitialized) return;
        _isInitialized = true;
        logger.Guard("OmbraSdkInitializer initialization failed: ", () =>
        {
            ApplyPreferences();
            if (mode != OmbraSdkInitializationMode.Standalone) return;
            executor.InitializeIfNeeded();
            InitializeSdk();
        });
    }

    public abstract void SetTestAdsEnabled(bool enabled);

    public abstract void SetDebugModeEnabled(bool enabled);

    protected abstract void InitializeSdk();

    /// <summary>Runs on the library's thread, which never sees a failure.</summary>
    protected void HandleEventBackgroundCallback(string propsStr) =>
        logger.Guard("Publisher callback execution failed: ", () => callbacks.ForwardEvent(propsStr));

    void ApplyPreferences()
    {
        SetTestAdsEnabled(preferences.IsTestAdsEnabled);
        SetDebugModeEnabled(preferences.IsDebugModeEnabled);
    }
}
