namespace Brimvale.Common.PanelService;

/// <summary>A panel that another one may open, and how it is loaded ahead. A template may write it as the bare address.</summary>
public sealed class RelatedPanel
{
    public Template? Reference;
    public bool ShouldWarmup = true;
    public WarmupData? WarmupData;

    public bool Implements<T>() => Reference?.RootComponents.Any(type => type.IsAssignableTo(typeof(T))) == true;

    [TextConverter]
    static RelatedPanel FromAddress(string address, ContentCatalog catalog) => new() { Reference = catalog.Template(address) };
}

public sealed class WarmupData
{
    /// <summary>Whether the template is given back when the panel that asked for it is destroyed.</summary>
    public bool ReleaseOnClose = true;

    /// <summary>Lower numbers are loaded first.</summary>
    public int Priority;
}
