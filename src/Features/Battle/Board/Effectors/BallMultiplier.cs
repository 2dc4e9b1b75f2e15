using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Board;

/// <summary>The ramp that a gate has from a value on.</summary>
public sealed class ColorByValue
{
    public int Value;
    public string Ramp;
}

/// <summary>What a gate is worth in one chapter, whatever chance says.</summary>
public sealed class BallMultiplierTutoValue
{
    public int Chapter;
    public int Value;
}

/// <summary>A gate that turns each ball into several.</summary>
[Element("Gate")]
public sealed class BallMultiplier : BallEffector
{
    const float UpgradePunch = 0.4f;

    /// <summary>The least and the most that the level may draw instead of the value.</summary>
    public Extent Random;

    public BallMultiplierTutoValue? TutoValue;

    int _value = 2;
    Sprite? _sprite;
    string? _label;

    public BallMultiplier() => (_touchSound, _touchEffect, CanBeHidden) = ("ball-multiply", "ball-multiply", true);

    public int RandomValue => World.Random.Range((int)Random.First, (int)Random.Last + 1);

    public bool IsTutoChapter => TutoValue != null && Chapters?.GetSelectedChapterLevel() == TutoValue.Chapter;

    protected override string Label => _label ??= $"x{GetValue()}";

    public int GetValue() => IsTutoChapter ? TutoValue!.Value : _value;

    public void SetValue(int value) => (_value, _sprite, _label) = (value, null, null);

    public void UpgradeAnimated(int upgradeStrength)
    {
        SetValue(GetValue() + upgradeStrength);
        TutoValue = null;
        PunchUIScale(UpgradePunch);
    }

    public override void ApplyEffect(BallBehaviour ball)
    {
        base.ApplyEffect(ball);
        ball.GetMultiplied(GetValue());
    }

    protected override void DrawEffector(Painter painter) =>
        DrawBar(painter, _sprite ??= World.Art.Get(_barDrawing).Recoloured(Level.RampFor(GetValue())));
}
