using Brimvale.Engine.Injection;
using Brimvale.Engine.Input;
using Brimvale.Engine.Scenes;
using Brimvale.Engine.Templates;

namespace Zarnok.Debugging;

/// <summary>Opens and closes the debugger at F12, and keeps a canvas for as long as it has something to show.</summary>
public sealed class DebuggerWindow(Debugger debugger, InputState input, SceneLoader scenes, ContentCatalog content) : ITickable
{
    DebuggerCanvas? _canvas;

    public void Tick()
    {
        foreach (var happened in input.Events)
        {
            if (happened is not { Kind: InputKind.Key, Key: Key.F12 }) continue;
            if (debugger.IsOpen) debugger.TryClose();
            else debugger.TryOpen();
        }

        // It goes with the scene that it was made in, and then the next one gets its own.
        if (_canvas is { Object.IsDoomed: true }) _canvas = null;
        if (debugger.IsOpen || debugger.Popup != null)
            _canvas ??= scenes.Innermost.Instantiate<DebuggerCanvas>(content.Template("debugger"));
        else
        {
            _canvas?.Object.Destroy();
            _canvas = null;
        }
    }
}
