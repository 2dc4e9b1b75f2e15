/*
 * Creates and destroys the language bar to match a stored switch. Initialize brings the bar back
 * if the switch was left on, and SetFloatingSwitcher stores the new value before acting on it,
 * because AutoRestoreOverlay reads the stored one.
 */
using Brimvale.Engine.Injection;
using Brimvale.Engine.Storage;

namespace Brimvale.Features.Debuggers;

/// <summary>Keeps the language bar over every scene while it is switched on, also after a restart.</summary>
public sealed class FloatingSwitcher(IStoredSettings stored, IInstantiator instantiator, ContentCatalog content) : IInitializable
{
    const string EnabledKey = "DebugLocalizationOverlay_Enabled";

    SceneObject? _overlay;

    public bool IsPersistentlyEnabled => stored.GetBool(EnabledKey);

    public void Initialize() => AutoRestoreOverlay();

    public void SetFloatingSwitcher(bool isOn)
    {
        stored.SetBool(EnabledKey, isOn);
        AutoRestoreOverlay();
        if (isOn) return;
        _overlay?.Destroy();
        _overlay = null;
    }

    void AutoRestoreOverlay()
    {
        // An existing bar is kept, so switching on twice does not create a second.
        if (IsPersistentlyEnabled) _overlay ??= instantiator.Instantiate(content.Template("debug-localization-overlay"));
    }
}
