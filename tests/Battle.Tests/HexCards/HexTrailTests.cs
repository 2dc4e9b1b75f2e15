/*
 * Exercises the trails that hex cards send out, through a HexDuel that holds both sides of a
 * fight. Some tests buy cards and count the trails in the air; others drive a session by hand, as
 * BeginSession, then Register, then PlaySession or CancelSession. The callbacks write to _heard,
 * so the tests check their order and number as well as the lane they were given.
 */
using Brimvale.Common.HexCards;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.HexCards;

namespace Brimvale.Battle.Tests;

public sealed class HexTrailTests : IDisposable
{
    readonly HexDuel _duel = new();
    readonly List<string> _heard = [];

    public void Dispose() => _duel.Dispose();

    [Fact]
    public void ATrailFliesToEachSoldierAtAnySpeedOfTheBattle()
    {
        _duel.Rival.Send("mmm");
        // The battle clock stands still from here on, so the three trails, one for each "m", can
        // land only if they don't depend on it.
        _duel.World.Clock.TimeScale = 0;
        _duel.Own.Buy("hx_porridge", seconds: 0.2f);
        Assert.Equal(3, _duel.TrailsInTheAir);

        _duel.World.Run(2);
        Assert.Equal(0, _duel.TrailsInTheAir);
    }

    [Fact]
    public void EverythingACardTouchesIsToldOnceWhenItsTrailLandsOrAtTheEnd()
    {
        _duel.Animations.BeginSession(_duel.Anchors, TrailsOf("hx_gym"), PantheonLaneId.Player);
        Register("reached", PantheonLaneId.Player);
        // Registered for Bot but heard below as Player: a callback taken up by a session is given
        // the lane that began the session.
        Register("elsewhere", PantheonLaneId.Bot);
        _duel.Animations.PlaySession(() => _heard.Add("over"));
        // PlaySession has already closed the list, so this one is told at once, and with its own
        // lane.
        Register("later", PantheonLaneId.Bot);
        Assert.Equal(["later Bot"], _heard);

        _duel.World.Run(2);
        Assert.Equal(["later Bot", "reached Player", "elsewhere Player", "over"], _heard);
    }

    [Fact]
    public void ATheftsSecondTrailWaitsForTheFirst()
    {
        _duel.Rival.Buy("hx_tower");
        _duel.Own.Buy("hx_barrow", seconds: 0.1f);
        Assert.Equal(1, _duel.TrailsInTheAir);
        var tower = _duel.Own.GetComponentsInChildren<HexToolVisuals>().Single(tool => tool.IsActive);
        // The stolen tower already belongs to the buyer but has no size until the second trail
        // brings it.
        Assert.Equal(Vector2.Zero, tower.Transform.LocalScale);

        _duel.World.Run(2);
        Assert.Equal(Vector2.One, tower.Transform.LocalScale);
    }

    [Fact]
    public void ACancelledSessionTellsOnceAndLeavesNothingInTheAir()
    {
        _duel.Animations.BeginSession(_duel.Anchors, TrailsOf("hx_gym"), PantheonLaneId.Player);
        Register("flying", PantheonLaneId.Player);
        _duel.Animations.PlaySession(() => _heard.Add("over"));
        _duel.World.Run(0.1f);
        _duel.Animations.BeginSession(_duel.Anchors, TrailsOf("hx_gym"), PantheonLaneId.Bot);
        Register("waiting", PantheonLaneId.Player);
        _duel.Animations.CancelSession();
        // The session that was only begun is told before the one in flight, each with its own
        // session's lane.
        Assert.Equal(["waiting Bot", "flying Player"], _heard);

        _duel.World.Run(2);
        // A count still at two shows that neither a late landing nor "over" was told after the
        // cancel.
        Assert.Equal((2, 0), (_heard.Count, _duel.TrailsInTheAir));
    }

    HexCardAnimationDefinition TrailsOf(string id) =>
        ((PantheonAttributeSkillCard)_duel.Cards.Find(card => card.GetDefinitionId() == id)!).AnimationDefinition;

    void Register(string name, PantheonLaneId lane) => _duel.Registry.RegisterWorldTransform(null, lane, _duel.Own.Hero.Transform,
        HexAnimationTrailRole.Any, null, owner => _heard.Add($"{name} {owner}"));
}
