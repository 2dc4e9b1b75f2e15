using Brimvale.Engine.Drawing;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Hud;

/// <summary>Draws every number that floats over the fighters. They are plain records, so a flurry of hits makes no objects.</summary>
[Element]
public sealed class DamageNumbersService : Drawable, IDamageNumbersService
{
    const float PopSeconds = 0.12f;
    const float FadeSeconds = 0.15f;
    const float CriticalDrift = 0.45f;
    const int MostLanes = 3;
    const float LiftSpeed = 7;
    const float HighestLift = 1.2f;

    /// <summary>About the room of one outlined digit, in shares of the font size.</summary>
    static readonly Vector2 DigitSize = new(0.6f, 0.9f);

    static readonly Color Ink = Color.FromRgb(0x2A1845);
    static readonly Curve Pop = Curve.Parse("0 0.5 2, 0.55 1.2, 1 1");

    /// <summary>Units above the feet at which a number starts.</summary>
    float _height = 1.5f;

    /// <summary>The same for a heal, which ends below the bar that it fills.</summary>
    float _healHeight = 1.05f;

    /// <summary>Units that it rises in its life.</summary>
    float _rise = 0.6f;

    float _lifeSeconds = 0.7f;

    /// <summary>A hit that follows another of its group within so many seconds adds to its number.</summary>
    float _mergeSeconds = 0.3f;

    float _fontSize = 72;
    float _criticalScale = 1.3f;

    /// <summary>From one number to the next over the same fighter, in units.</summary>
    Vector2 _laneStep = new(0.12f, 0.48f);

    /// <summary>In place of white on the player's side, so that a wound is told from a blow in a crowd.</summary>
    Color _woundColor = Color.FromRgb(0xFF6B6B);

    /// <summary>From the hero's middle to a wound's last digit, which stays left of his face, badge and health bar.</summary>
    Vector2 _woundShift = new(-0.72f, -0.45f);

    readonly List<DamageNumber> _numbers = [];
    CrowdStage? _crowd;

    public IReadOnlyList<DamageNumber> Shown => _numbers;

    float CrowdScale => _crowd?.Scale ?? 1;

    // Lanes share the numbers, and each has a crowd of its own.
    void Construct(CrowdStage? crowd = null) => _crowd = crowd;

    public void ShowDNP_Number(BigFloat damage, Color color, Vector2 worldPosition, bool isCrit, bool showPlusSign, bool isEnemy,
        int groupID)
    {
        var isWound = !isEnemy && !showPlusSign;
        if (isWound)
        {
            worldPosition += _woundShift * CrowdScale;
            if (color == BattleColors.Plain) color = _woundColor;
        }

        // A second heal above the first would hide the bar that it fills.
        var mergeSeconds = showPlusSign && !isEnemy ? _lifeSeconds : _mergeSeconds;
        var lane = 0;
        foreach (var other in _numbers)
        {
            if (other.Group != groupID || other.HasPlusSign != showPlusSign) continue;

            if (!isCrit && !other.IsCrit && Clock.Time - other.Born <= mergeSeconds)
            {
                other.Add(damage, color, Clock.Time);
                return;
            }

            lane = (other.Lane + 1) % MostLanes;
        }

        var laneStep = isWound ? _laneStep with { X = 0 } : _laneStep;
        var start = worldPosition + (new Vector2(0, showPlusSign ? _healHeight : _height) + laneStep * lane) * CrowdScale;
        var drift = new Vector2(isCrit && isEnemy ? -CriticalDrift : 0, _rise);
        _numbers.Add(new DamageNumber(groupID, lane, isCrit, showPlusSign, isWound, start, drift));
        _numbers[^1].Add(damage, color, Clock.Time);
    }

    protected override void OnLateUpdate()
    {
        for (var i = _numbers.Count - 1; i >= 0; i--)
        {
            if (Clock.Time - _numbers[i].Born >= _lifeSeconds) _numbers.RemoveAt(i);
        }

        foreach (var number in _numbers)
        {
            if (TouchesALowerOne(number)) number.Lift = Math.Min(number.Lift + LiftSpeed * Clock.DeltaTime, HighestLift);
        }
    }

    bool TouchesALowerOne(DamageNumber number)
    {
        foreach (var other in _numbers)
        {
            if (other == number) continue;

            var (gap, room) = (PlaceOf(number) - PlaceOf(other), (SizeOf(number) + SizeOf(other)) / 2);
            if (gap.Y >= 0 && gap.Y < room.Y && Math.Abs(gap.X) < room.X) return true;
        }

        return false;
    }

    Vector2 PlaceOf(DamageNumber number) => number.Start + new Vector2(number.IsWound ? -SizeOf(number).X / 2 : 0, number.Lift)
        + number.Drift * Ease.EaseOutCubic.Evaluate((float)(Clock.Time - number.Born) / _lifeSeconds);

    Vector2 SizeOf(DamageNumber number) => DigitSize * new Vector2(number.Text.Length, 1) * FontSizeOf(number) / Camera.PixelsPerUnit;

    float FontSizeOf(DamageNumber number) => _fontSize * (number.IsCrit ? _criticalScale : 1) * CrowdStage.BarScaleAt(CrowdScale);

    protected override void Draw(Painter painter)
    {
        var font = World.Fonts.Display;
        var view = World.Camera.VisibleArea;
        foreach (var number in _numbers)
        {
            var age = (float)(Clock.Time - number.Born);
            var left = Maths.Clamp01((_lifeSeconds - age) / FadeSeconds);
            var size = FontSizeOf(number);
            var ink = new TextInk(number.Color, number.Color, 0.095f, Ink, 0.06f, 0.035f);
            var run = font.Shape(number.Text);
            var width = run.WidthAt(size, ink.Spacing);
            var place = PlaceOf(number);
            var margin = (width / 2 + 16) / Camera.PixelsPerUnit;

            painter.PlaceAt(place with { X = MathF.Min(MathF.Max(place.X, view.Left + margin), view.Right - margin) });
            painter.Apply(Matrix3x2.CreateScale(Pop.Evaluate(age / PopSeconds) * float.Lerp(0.6f, 1, left)));
            painter.Tint = Color.White.WithAlpha(left);
            painter.DrawText(run, size, new Vector2(-width, font.CapHeight * size) / 2, ink);
        }
    }
}
