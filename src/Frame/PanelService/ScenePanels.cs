using Brimvale.Common.PanelService;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Panels;

/// <summary>Lets a game-wide service open panels: each scene has its own, and this knows those of the scene that started last.</summary>
public sealed class ScenePanels
{
    readonly List<IPanelService> _running = [];

    /// <summary>Null while no scene with panels is running.</summary>
    public IPanelService? Current => _running.Count > 0 ? _running[^1] : null;

    internal sealed class Entry(IPanelService panels, ScenePanels? scenes = null) : IInitializable, IDisposable
    {
        public void Initialize() => scenes?._running.Add(panels);

        public void Dispose() => scenes?._running.Remove(panels);
    }
}
