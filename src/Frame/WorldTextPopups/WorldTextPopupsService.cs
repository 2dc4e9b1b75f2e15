using System.Numerics;
using Brimvale.Common.WorldTextPopups;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.WorldTextPopups;

/// <summary>The height in the world at which a lane's fighters stand, and how much larger than elsewhere words are there.</summary>
public sealed record WordsGround(float Height, float Scale);

public sealed class WorldTextPopupsService(IInstantiator instantiator, ContentCatalog catalog, GameClock clock, WordsGround? ground = null)
    : IWorldTextPopupsService
{
    const float DelayBetweenPopups = 0.3f;

    readonly Template<TextPopUp> _template = catalog.Template<TextPopUp>("world-text");
    readonly Dictionary<string, double> _lastStartBySource = [];

    public void ShowText(string text, Vector2 worldPosition, Color color, string sourceId) =>
        ShowText(text, _template, worldPosition, color, sourceId);

    public void ShowText(string text, Template textPopUpPrefab, Vector2 worldPosition, Color color, string sourceId)
    {
        var start = _lastStartBySource.TryGetValue(sourceId, out var last) ? Math.Max(last + DelayBetweenPopups, clock.Time) : clock.Time;
        _lastStartBySource[sourceId] = start;
        var popup = instantiator.Instantiate<TextPopUp>(textPopUpPrefab);
        popup.Transform.Position = worldPosition;
        if (ground != null) (popup.Ground, popup.Scale) = (ground.Height, ground.Scale);
        popup.Show(text, color, (float)(start - clock.Time));
    }
}
