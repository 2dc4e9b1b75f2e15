using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>The frame of popups, cream inside, with a ribbon over its upper edge if it has a title.</summary>
[Element("Window")]
public class UIWindow : Image
{
    UIRibbon? _ribbon;

    public UIWindow()
    {
        Sprite = "ui-window";
        BlocksPointer = true;
    }

    /// <summary>The key of the title.</summary>
    public string? Title
    {
        get => _ribbon?.Key;
        set => Ribbon.Key = value;
    }

    /// <summary>The ramp of the ribbon; coral unless set.</summary>
    public string? RibbonRamp
    {
        get => _ribbon?.Ramp;
        set => Ribbon.Ramp = value;
    }

    public UIRibbon Ribbon => _ribbon ??= AddRibbon();

    UIRibbon AddRibbon()
    {
        var ribbon = Add<UIRibbon>("Window.Ribbon");
        ribbon.Loose = true;
        ribbon.Stretch = Axes.X;
        ribbon.Anchor = Anchor.Top;
        ribbon.Margin = new Edges(-40, 0, -40, 0);
        ribbon.Size = new Vector2(0, 148);
        ribbon.At = new Vector2(0, 36);
        return ribbon;
    }
}
