/*
 * Adds the debugger pages and the two helpers that the localization page needs. Without a bound
 * Debugger it binds nothing, so the installer that binds Debugger has to run before this one.
 */
using Brimvale.Engine.Injection;
using Zarnok.Debugging;

namespace Brimvale.Features.Debuggers;

/// <summary>The game's pages in the SDK's debugger. A release has none.</summary>
public sealed class GameDebuggersInstaller : Installer
{
    public override void InstallBindings()
    {
        if (!Container.HasBinding<Debugger>()) return;
        Container.Bind<DebugLocalizationHelper>();
        Container.Bind<FloatingSwitcher>();
        Container.BindDebuggerPage<GameProgressCustomDebugger>();
        Container.BindDebuggerPage<LocalizationDebugger>();
        Container.BindDebuggerPage<CampaignSegmentationDebugger>();
        Container.BindDebuggerPage<PanelsDebugger>();
        Container.BindDebuggerPage<SoundsDebugger>();
    }
}
