using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Panels;

/// <summary>Lets a game-wide service open panels: each scene has its own, and this knows those of the scene that started last.</summary>
public sealed class ScenePanels
{
    readonly List<IPanelService> _running = [];

    /// <summary>Raised with what was to be shown in a scene that had gone by then, for whoever shows it elsewhere.</summary>
    public event Action<UIPanelData>? OnTooLate;

    /// <summary>Null while no scene with panels is running.</summary>
    public IPanelService? Current => _running.FindLast(static panels => !panels.HasGone);

    internal void TellTooLate(UIPanelData data) => OnTooLate?.Invoke(data);

    internal sealed class Entry(IPanelService panels, ScenePanels? scenes = null) : IInitializable, IDisposable
    {
        public void Initialize() => scenes?._running.Add(panels);

        public void Dispose() => scenes?._running.Remove(panels);
    }
}
