/*
 * Stores new health at once and lets the picture catch up. ShowDamage and ShowHeal, between which
 * SetHealthSmart chooses, add the difference to a trail, a share of the maximum. OnLateUpdate
 * holds each trail until its unfreeze time, then shrinks it to zero. Draw derives its fills from
 * the current health and both trails, and SetHealthValues clears the trails.
 */
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Units;

/// <summary>A health bar, centred on its object: lost health trails behind in white, gained health leads in a lighter shade.</summary>
[Element]
public sealed class AnimatedHealthBar : Drawable
{
    const float SmallestTrail = 0.0001f;
    const float Border = 6;
    const float TextSize = 26;

    static readonly Color DamageColor = Color.FromRgb(0xFFF6DC);
    static readonly Ramp Green = new(0x35934A, 0x62CB3C, 0xB9F06A);
    static readonly Ramp Red = new(0xC22B4E, 0xFF5468, 0xFFB3B3);
    static readonly Ramp Ice = new(0x8FD6FF, 0xC9EAFF, 0xFFFFFF);

    /// <summary>In reference pixels.</summary>
    public Vector2 Size = new(130, 30);

    /// <summary>Red instead of green.</summary>
    public bool IsHostile;

    public bool ShowsNumber;

    public float DamageLerpSpeed = 10;
    public float HealLerpSpeed = 10;

    /// <summary>Seconds for which a change stands still before the bar catches up.</summary>
    public float FreezeTime = 0.2f;

    // Both as shares of the maximum health.
    float _damageTrail;
    float _healTrail;

    double _damageUnfreezeTime;
    double _healUnfreezeTime;
    float _widthMultiplier = 1;
    string? _text;

    /// <summary>
    /// At least 1, so that ShareOf can divide by it.
    /// </summary>
    public BigFloat MaxHealth { get; private set => field = BigFloat.Max(value, 1); } = 1;

    public BigFloat CurrentHealth
    {
        get;
        private set
        {
            // Clamps against the maximum of this moment, so a new MaxHealth must be set first.
            field = BigFloat.Clamp(value, 0, MaxHealth);
            _text = null;
        }
    } = 1;

    public BigFloat CurrentShield { get; private set => field = BigFloat.Clamp(value, 0, MaxHealth); }

    public float CurrentMainFillAmount => ShareOf(CurrentHealth);

    /// <summary>
    /// A heal from 50 to 70 of 100 leaves a trail of 0.2: this starts at 0.7 - 0.2 = 0.5 and grows
    /// to 0.7 as the trail shrinks.
    /// </summary>
    public float MainFill => CurrentMainFillAmount - _healTrail;

    /// <summary>
    /// A hit from 80 to 50 of 100 leaves a trail of 0.3, so this starts at 0.5 + 0.3 = 0.8.
    /// </summary>
    public float DamageFill => CurrentMainFillAmount + _damageTrail;

    public string HealthText => _text ??= UnitPalette.Write(CurrentHealth);

    /// <summary>Shows the values at once.</summary>
    public void SetHealthValues(BigFloat currentHealth, BigFloat maxHealth, BigFloat shield)
    {
        MaxHealth = maxHealth;
        CurrentHealth = currentHealth;
        CurrentShield = shield;
        _damageTrail = _healTrail = 0;
    }

    public void SetMaxHealth(BigFloat value) => MaxHealth = value;

    public void SetMaxHealthAndAddToCurrent(BigFloat value)
    {
        // Taken before MaxHealth changes: 60 of 100 raised to 150 gives a gain of 50, so 110 of
        // 150.
        var gain = value - MaxHealth;
        MaxHealth = value;
        CurrentHealth += gain;
    }

    public void SetHealthImmediately(BigFloat health) => CurrentHealth = health;

    public void SetShield(BigFloat shieldAmount) => CurrentShield = shieldAmount;

    public void SetWidthMultiplier(float multiplier) => _widthMultiplier = multiplier;

    public void SetHealthSmart(BigFloat newHealth)
    {
        if (newHealth > CurrentHealth) ShowHeal(newHealth);
        else if (newHealth < CurrentHealth) ShowDamage(newHealth);
    }

    /// <summary>A hit that lands while an earlier one still stands joins it and does not hold it longer.</summary>
    public void ShowDamage(BigFloat newHealth)
    {
        // Tested before the trail grows, or it would never look empty. A trail that is already
        // draining is held again.
        if (_damageTrail <= 0 || Clock.Time >= _damageUnfreezeTime) _damageUnfreezeTime = Clock.Time + FreezeTime;
        // Measured before CurrentHealth is overwritten, or the difference would be zero.
        _damageTrail += ShareOf(CurrentHealth - newHealth);
        CurrentHealth = newHealth;
    }

    public void ShowHeal(BigFloat newHealth)
    {
        // Unlike damage, each heal restarts the hold.
        _healUnfreezeTime = Clock.Time + FreezeTime;
        _healTrail += ShareOf(newHealth - CurrentHealth);
        CurrentHealth = newHealth;
    }

    protected override void OnLateUpdate()
    {
        if (_damageTrail > 0 && Clock.Time >= _damageUnfreezeTime) _damageTrail = Shrink(_damageTrail, DamageLerpSpeed);
        if (_healTrail > 0 && Clock.Time >= _healUnfreezeTime) _healTrail = Shrink(_healTrail, HealLerpSpeed);
    }

    protected override void Draw(Painter painter)
    {
        var frame = Rect.Around(Vector2.Zero, Size with { X = Size.X * _widthMultiplier });
        var inside = frame.Grown(-Border);
        var ramp = IsHostile ? Red : Green;
        painter.RoundedBox(frame, frame.Height / 2, UnitPalette.Ink);
        painter.RoundedBox(inside, inside.Height / 2, UnitPalette.Hollow);
        // Goes beneath the main fill, so that just the part beyond the current health stays
        // visible.
        if (_damageTrail > 0) painter.RoundedBox(Portion(inside, DamageFill), inside.Height / 2, DamageColor);
        if (_healTrail > 0) painter.RoundedBox(Portion(inside, CurrentMainFillAmount), inside.Height / 2, Green.Light);
        DrawFill(painter, inside, MainFill, ramp);
        DrawFill(painter, inside, ShareOf(CurrentShield), Ice);
        if (ShowsNumber) UnitPalette.DrawNumber(painter, World.Fonts.Display, HealthText, TextSize, Vector2.Zero);
    }

    static void DrawFill(Painter painter, Rect inside, float share, Ramp ramp)
    {
        // Must leave here, because Portion gives even a share of 0 a width of half the height.
        if (share <= 0) return;

        var fill = Portion(inside, share);
        var height = fill.Height;
        painter.RoundedBox(fill, height / 2, ramp.Shade);
        painter.RoundedBox(fill with { Height = height * 0.75f }, height * 0.375f, ramp.Base);
        var shine = new Rect(fill.X + height * 0.4f, fill.Y + height * 0.1f, fill.Width - height * 0.8f, height * 0.25f);
        // A short fill has no room for a shine: at height 20 and width 10 it would be 10 - 16 = -6
        // wide.
        if (shine.Width > shine.Height) painter.RoundedBox(shine, shine.Height / 2, ramp.Light);
    }

    // Never thinner than a sliver, so that the last point of health can be seen.
    static Rect Portion(Rect inside, float share) =>
        inside with { Width = float.Lerp(inside.Height / 2, inside.Width, Maths.Clamp01(share)) };

    float ShareOf(BigFloat health) => BigFloat.Clamp01(health / MaxHealth);

    /// <summary>
    /// Takes off a part of what is left, which alone would never quite reach zero, hence the
    /// cut-off. At speed 10 a frame of 0.02 seconds takes a fifth; the clamp keeps frames longer
    /// than 0.1 seconds from going below zero.
    /// </summary>
    float Shrink(float trail, float speed) => trail < SmallestTrail ? 0 : trail * (1 - Maths.Clamp01(Clock.DeltaTime * speed));

    readonly struct Ramp(uint shade, uint middle, uint light)
    {
        public Color Shade { get; } = Color.FromRgb(shade);
        public Color Base { get; } = Color.FromRgb(middle);
        public Color Light { get; } = Color.FromRgb(light);
    }
}
