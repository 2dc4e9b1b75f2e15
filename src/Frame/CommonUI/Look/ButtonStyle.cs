namespace Brimvale.UI.Widgets;

public enum ButtonStyle
{
    /// <summary>No drawing: the children are the button.</summary>
    Plain,

    /// <summary>Gold: the one main action of a screen.</summary>
    Primary,

    /// <summary>Blue: any other action.</summary>
    Secondary,

    /// <summary>Green: costs nothing or gives something.</summary>
    Positive,

    /// <summary>Red: leaves or closes.</summary>
    Danger,
}
