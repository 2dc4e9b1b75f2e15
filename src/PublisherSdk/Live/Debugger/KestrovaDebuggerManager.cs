using Brimvale.Engine.Scenes;
using Brimvale.Engine.Templates;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Debugger;

/// <summary>Makes the debug screen once. A reload brings a new manager, and so a screen with the new offers.</summary>
public sealed class KestrovaDebuggerManager(MonoSingletons singletons, SceneLoader scenes, ContentCatalog content)
{
    SceneObject? _debugScreen;

    public void ShowDebugScreen()
    {
        if (_debugScreen is null)
        {
            singletons.Find<DebugScreen>()?.Object.DestroyNow();
            _debugScreen = scenes.Innermost.Instantiate(content.Template("kestrova-debugger"));
        }
        _debugScreen.SetActive(true);
    }
}
