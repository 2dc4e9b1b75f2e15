using Brimvale.Core.PanelService;

namespace Brimvale.UI.Panels;

/// <summary>A panel as it was when the tree was asked for.</summary>
/// <param name="Depth">0 for the invisible root.</param>
/// <param name="ReadAhead">The templates that were read with it, to open sooner.</param>
public sealed record PanelNode(string TypeName, EUIPanelState State, int Depth, IReadOnlyList<string> ReadAhead);
