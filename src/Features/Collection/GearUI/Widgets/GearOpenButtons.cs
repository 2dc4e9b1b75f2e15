/*
 * Opens a panel at a click: the generic base hooks the Button on its own object once, at creation,
 * and each subclass only names the panel's interface. The object must have a Button.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Gear;

/// <summary>Makes the button on its object open a panel, without data.</summary>
public abstract class APanelOpenButton<TPanel> : Component
{
    IPanelService _panelService;

    void Construct(IPanelService panelService) => _panelService = panelService;

    protected override void OnCreated() => GetComponent<Button>()!.Click += () => _panelService.Open<TPanel>();
}

public sealed class UIGearPanelOpenButton : APanelOpenButton<IGearPanel>;

public sealed class UIGearMergePanelOpenButton : APanelOpenButton<IUIGearMergePanel>;
