/*
 * Keeps one box for each named place of the interface and gives it out on request, turning to a
 * shared fallback box where none is registered or the registered one has been destroyed.
 */
using System.Diagnostics.CodeAnalysis;
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.HexCards;

public sealed class HexCardVfxOriginProvider : IHexCardVfxOriginProvider
{
    readonly Dictionary<HexCardVfxOriginType, Box> _origins = [];
    Box? _fallbackOrigin;

    public void RegisterOrigin(HexCardVfxOriginType originType, Box origin)
    {
        // Registering a type again replaces its box.
        if (originType != HexCardVfxOriginType.None) _origins[originType] = origin;
    }

    public void UnregisterOrigin(HexCardVfxOriginType originType) => _origins.Remove(originType);

    public void SetFallbackOrigin(Box origin) => _fallbackOrigin = origin;

    public bool TryGetOrigin(HexCardVfxOriginType originType, [NotNullWhen(true)] out Box? origin)
    {
        origin = null;
        if (originType == HexCardVfxOriginType.None) return false;

        // The fallback may itself be unset or destroyed, so the result is checked once more below.
        origin = _origins.GetValueOrDefault(originType) is { IsDestroyed: false } registered ? registered : _fallbackOrigin;
        return origin is { IsDestroyed: false };
    }
}
