/*
 * Checks which floating numbers DamageNumbersService shows after a series of hits and heals, and
 * how it writes them. Show fills in a colour and a position that don't matter here, and by default
 * strikes enemy target 1. Time moves only through World.Run, so calls without a Run between them
 * fall in the same instant.
 */
using Brimvale.Features.Battle.Hud;

namespace Brimvale.Battle.Tests.Hud;

public sealed class DamageNumberTests : IDisposable
{
    readonly World _world = new();
    readonly DamageNumbersService _numbers;

    public DamageNumberTests() => _numbers = _world.CreateObject().AddComponent<DamageNumbersService>();

    IEnumerable<string> Shown => _numbers.Shown.Select(number => number.Text);

    /// <summary>
    /// From one upwards the fraction is cut, so 999.9 gives 999, while below one a decimal is kept:
    /// 0.46 gives 0.5 and 0.04 gives 0.
    /// </summary>
    [Theory]
    [InlineData(999.9, "999")]
    [InlineData(1500.4, "1.5K")]
    [InlineData(0.46, "0.5")]
    [InlineData(0.04, "0")]
    [InlineData(1, "1")]
    public void NumbersAreRounded(double damage, string text)
    {
        Show(damage);
        Assert.Equal([text], Shown);
    }

    [Fact]
    public void QuickHitsOnOneTargetAddUpWhileHealsAndCriticalHitsStandApart()
    {
        Show(10);
        Show(5);
        Show(3, isHeal: true);
        Show(20, isCrit: true);
        Show(20, isCrit: true);
        Show(7, target: 2);
        _world.Run(0.4f);
        Show(1, target: 2);
        // 10 and 5 join into 15, but equal criticals stay two numbers, and 0.4 seconds is too long
        // for the 1 to join the 7.
        Assert.Equal(["15", "+3", "20!", "20!", "7", "1"], Shown);

        _world.Run(1);
        Assert.Empty(Shown);
    }

    [Fact]
    public void WoundsStandBesideTheHerosHealthAndHealsDoNotPileUpOverIt()
    {
        Show(10, isEnemy: false);
        Show(20, isCrit: true, isEnemy: false);
        Assert.All(_numbers.Shown, wound => Assert.True(wound is { IsWound: true, Start.X: < -0.5f, Drift.X: 0 }));

        Show(2, isHeal: true, isEnemy: false);
        _world.Run(0.5f);
        Show(3, isHeal: true, isEnemy: false);
        // The hero's heals of 2 and 3 still join after 0.5 seconds, a gap longer than the one that
        // parts hits on an enemy.
        Assert.Equal(["10", "20!", "+5"], Shown);
    }

    public void Dispose() => _world.Dispose();

    void Show(double amount, bool isCrit = false, bool isHeal = false, int target = 1, bool isEnemy = true) =>
        _numbers.ShowDNP_Number(amount, Color.White, Vector2.Zero, isCrit, isHeal, isEnemy, target);
}
