using System.Numerics;
using Brimvale.Common.WorldTextPopups;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.WorldTextPopups;

/// <summary>The height in the world at which a lane's fighters stand.</summary>
/// <param name="Scale">How much larger than elsewhere words are there.</param>
/// <param name="Ceiling">The height above it that none of them passes.</param>
/// <param name="LeftEdge">Where in the world the words may begin: right of the numbers over the hero in his place.</param>
public sealed record WordsGround(float Height, float Scale, float Ceiling, float LeftEdge);

/// <remarks>
/// Words of one source follow each other, above the numbers that rise over the same fighter. In a lane, where there is no room to
/// rise, all over one place take turns on two lines.
/// </remarks>
public sealed class WorldTextPopupsService(IInstantiator instantiator, ContentCatalog catalog, GameClock clock, WordsGround? ground = null)
    : IWorldTextPopupsService
{
    const float DelayBetweenPopups = 0.3f;
    const double SecondsToRiseALine = 0.28;
    const int LinesInLane = 2;

    // In units, as are the heights of a lane.
    const float RoomForNumbers = 0.75f;
    const float LineHeight = 0.46f;
    const float RiseInLane = 0.25f;

    readonly Template<TextPopUp> _template = catalog.Template<TextPopUp>("world-text");
    readonly Dictionary<string, double> _lastStartBySource = [];
    readonly List<(Rect Place, double Until)> _taken = [];

    public void ShowText(string text, Vector2 worldPosition, Color color, string sourceId, SceneObject? carrier = null)
    {
        var popup = Show(text, _template, worldPosition, color, sourceId);
        if (carrier != null) popup.Object.SetParent(carrier, keepWorldPlace: true);
    }

    public void ShowText(string text, Template textPopUpPrefab, Vector2 worldPosition, Color color, string sourceId) =>
        Show(text, textPopUpPrefab, worldPosition, color, sourceId);

    TextPopUp Show(string text, Template textPopUpPrefab, Vector2 worldPosition, Color color, string sourceId)
    {
        var start = _lastStartBySource.TryGetValue(sourceId, out var last) ? Math.Max(last + DelayBetweenPopups, clock.Time) : clock.Time;
        var popup = instantiator.Instantiate<TextPopUp>(textPopUpPrefab);
        popup.Transform.Position = worldPosition;
        if (ground != null) (popup.Ground, popup.Scale, popup.LeftEdge) = (ground.Height, ground.Scale, ground.LeftEdge);
        popup.Show(text, color);
        if (ground != null) start = PutOnLine(popup, start, ground);
        else PutAboveOthers(popup, start);
        popup.Wait((float)(start - clock.Time));
        _lastStartBySource[sourceId] = start;
        return popup;
    }

    // All rise alike, so that only those which begin at the same time can cover each other.
    void PutAboveOthers(TextPopUp popup, double start)
    {
        _taken.RemoveAll(word => word.Until <= clock.Time);
        var (place, width, until) = (popup.Transform.Position + new Vector2(0, RoomForNumbers), popup.Width, start + SecondsToRiseALine);
        while (_taken.Exists(word => Math.Abs(word.Until - until) < SecondsToRiseALine && word.Place.Overlaps(Around(place))))
            place.Y += LineHeight;
        _taken.Add((Around(place), until));
        popup.Transform.Position = place;

        Rect Around(Vector2 middle) => new(middle.X - width / 2, middle.Y, width, LineHeight * 0.9f);
    }

    // The first line is the upper one, so that what comes in pairs reads from top to bottom.
    double PutOnLine(TextPopUp popup, double start, WordsGround ground)
    {
        var (place, width) = (popup.Transform.Position, popup.Width);
        var left = MathF.Max(place.X - width / 2, ground.LeftEdge);
        var top = MathF.Min(place.Y - ground.Height + LinesInLane * LineHeight, ground.Ceiling);
        _taken.RemoveAll(word => word.Until <= clock.Time);

        var line = Enumerable.Range(0, LinesInLane).MinBy(line => FreeFrom(PlaceOn(line)));
        start = FreeFrom(PlaceOn(line));
        _taken.Add((PlaceOn(line), start + popup.Duration));
        popup.Ceiling = top - line * LineHeight;
        popup.Transform.Position = place with { Y = ground.Height + popup.Ceiling - RiseInLane };
        return start;

        Rect PlaceOn(int line) => new(left, top - line * LineHeight, width, LineHeight * 0.9f);

        double FreeFrom(Rect wanted) =>
            _taken.Where(word => word.Place.Overlaps(wanted)).Select(word => word.Until).Append(start).Max();
    }
}
