using System.Numerics;
using Brimvale.Common.WorldTextPopups;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.WorldTextPopups;

/// <summary>The height in the world at which a lane's fighters stand.</summary>
/// <param name="Scale">How much larger than elsewhere words are there.</param>
/// <param name="Ceiling">The height above it that none of them passes.</param>
public sealed record WordsGround(float Height, float Scale, float Ceiling);

public sealed class WorldTextPopupsService(IInstantiator instantiator, ContentCatalog catalog, GameClock clock, WordsGround? ground = null)
    : IWorldTextPopupsService
{
    const float DelayBetweenPopups = 0.3f;

    readonly Template<TextPopUp> _template = catalog.Template<TextPopUp>("world-text");
    readonly Dictionary<string, double> _lastStartBySource = [];

    /// <summary>Words that have not yet risen out of the way of the next.</summary>
    readonly List<(Vector2 Position, double Start)> _fresh = [];

    public void ShowText(string text, Vector2 worldPosition, Color color, string sourceId) =>
        ShowText(text, _template, worldPosition, color, sourceId);

    public void ShowText(string text, Template textPopUpPrefab, Vector2 worldPosition, Color color, string sourceId)
    {
        var start = _lastStartBySource.TryGetValue(sourceId, out var last) ? Math.Max(last + DelayBetweenPopups, clock.Time) : clock.Time;
        _fresh.RemoveAll(word => word.Start + DelayBetweenPopups <= clock.Time);
        foreach (var word in _fresh)
        {
            if (Cover(word.Position, worldPosition)) start = Math.Max(start, word.Start + DelayBetweenPopups);
        }

        _lastStartBySource[sourceId] = start;
        _fresh.Add((worldPosition, start));
        var popup = instantiator.Instantiate<TextPopUp>(textPopUpPrefab);
        popup.Transform.Position = worldPosition;
        if (ground != null) (popup.Ground, popup.Scale, popup.Ceiling) = (ground.Height, ground.Scale, ground.Ceiling);
        popup.Show(text, color, (float)(start - clock.Time));
    }

    static bool Cover(Vector2 one, Vector2 other) => MathF.Abs(one.X - other.X) < 1.5f && MathF.Abs(one.Y - other.Y) < 0.5f;
}
