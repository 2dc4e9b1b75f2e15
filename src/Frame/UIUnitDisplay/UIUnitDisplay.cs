namespace Brimvale.UI.Units;

/// <summary>The unit display of templates: give it a size, or a zoom and the place of its feet.</summary>
[Element]
public sealed class UIUnitDisplay : UIUnitDisplayBase;
