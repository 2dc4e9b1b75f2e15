using Brimvale.Core.PanelService;

namespace Brimvale.UI.Panels;

/// <summary>A panel that is opened with data of its own.</summary>
public abstract class UIPanel<T> : AUIPanel where T : UIPanelData
{
    /// <summary>The data of the last opening that carried any; null before that, and after data of another class.</summary>
    protected T _panelData;

    public sealed override void Open(UIPanelData? data)
    {
        if (data != null) _panelData = (data as T)!;
        base.Open(data);
    }
}

/// <summary>A panel without data of its own.</summary>
public abstract class UIPanel : UIPanel<UIPanelData>;

/// <summary>The invisible panel under which all others open.</summary>
public sealed class RootPanel : UIPanel
{
    // The scene is left with its panels open, as on the way to a battle. They still listen to services that outlive it.
    protected override void OnDisabled()
    {
        if (!World.Application.HasQuit) NotifyChildrenOnHideStart();
    }
}
