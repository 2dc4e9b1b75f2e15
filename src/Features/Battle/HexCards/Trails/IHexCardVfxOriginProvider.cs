using System.Diagnostics.CodeAnalysis;
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>Places of the interface that hex cards know by name.</summary>
public enum HexCardVfxOriginType { None, CardSelected, EnergyCounterTopPlayer, EnergyCounterBottomPlayer }

/// <summary>Knows where the named places of the interface are.</summary>
public interface IHexCardVfxOriginProvider
{
    void RegisterOrigin(HexCardVfxOriginType originType, Box origin);

    void UnregisterOrigin(HexCardVfxOriginType originType);

    /// <summary>Stands in for every named place that is not there.</summary>
    void SetFallbackOrigin(Box origin);

    bool TryGetOrigin(HexCardVfxOriginType originType, [NotNullWhen(true)] out Box? origin);
}
