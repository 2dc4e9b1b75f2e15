/*
 * Keeps the heaps of fallen skeletons and raises new skeletons from them. OnSkeletonDied adds a
 * heap with the marks its skeleton had left; the passive action raises the marked ones, and the
 * hero's revival raises the newest, marked or not. Both go through ReviveSkeleton and take heaps
 * from _fallenSkeletons only. When a wave ends with the hero alive, the heaps move to
 * _fallenSkeletonsToRemove, out of reach of both, and are destroyed when the next wave starts.
 */
using System.Collections;
using Brimvale.Engine.Animation;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Zoriv;

/// <summary>Fallen skeletons leave heaps. One with a mark gets up in Zoriv's next turn; when he is revived, the others do too.</summary>
public sealed class ZorivReviveSkeletons : UnitPassiveActionBehaviour
{
    const float RattleSeconds = 0.36f;
    const float SealSeconds = 0.35f;
    const float PauseAfter = 0.25f;

    /// <summary>The mark; each stack is one more life.</summary>
    public Template ReviveSkeletonStatusEffect;

    int _sortOrder = 999999;

    /// <summary>Shown on a skeleton that is given a mark.</summary>
    string _markEffect = "buff";

    string _reviveEffect = "zo-rise";

    readonly List<ZorivFallenSkeletonBehaviour> _fallenSkeletons = [];

    // Those of the last fight, which lie by the road until the next begins.
    readonly List<ZorivFallenSkeletonBehaviour> _fallenSkeletonsToRemove = [];

    InGameEventsContainer _events;
    IInstantiator _instantiator;
    /// <summary>
    /// True while OnHeroRevive runs; the passive action waits for it, so that it doesn't start
    /// raising heaps in the middle of that.
    /// </summary>
    bool _heroReviving;

    ZorivSkeletonsController Controller => field ??= GetComponent<ZorivSkeletonsController>()!;

    void Construct(InGameEventsContainer events, IInstantiator instantiator) => (_events, _instantiator) = (events, instantiator);

    public override int GetSortOrder() => _sortOrder;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.WatchStat(SA.ZorivSkeletonRevive, value => AddReviveStatusEffectToAllSkeletons((int)value));
        Owner.OnRevive += _ => StartRoutine(OnHeroRevive());
    }

    /// <summary>
    /// The newest marked heap is looked up again after each revival, so one that is added meanwhile
    /// gets its turn too. The loop ends because ReviveSkeleton takes its heap off the list.
    /// </summary>
    public override IEnumerator OnPassiveActionCoroutine()
    {
        while (_heroReviving) yield return null;
        while (_fallenSkeletons.FindLast(marker => marker.StacksCount > 0) is { } next) yield return StartRoutine(ReviveSkeleton(next));
    }

    public void TryAddReviveStatusEffect(UnitBehaviour skeleton, ZorivSkeletonSummoner kind)
    {
        // A skeleton that comes later gets a single mark, however high the stat is.
        if (Unit.GetStat(SA.ZorivSkeletonRevive) > 0) Mark(skeleton, kind, 1);
    }

    public void OnSkeletonDied(UnitBehaviour skeleton, ZorivSkeletonSummoner kind)
    {
        var marker = _instantiator.Instantiate(kind.FallenMarker, skeleton.Transform.Position, Unit.Object.Parent);
        // With no marks the heap is still kept, as the hero's revival can use it.
        marker.Show(kind, Unit.Forward(), kind.Group.CountReviveMarks(skeleton));
        _fallenSkeletons.Add(marker);
    }

    public void RemoveAllFallenSkeletons() => Remove(_fallenSkeletons);

    protected override void OnEnabled()
    {
        _events.OnWaveOrSubWaveEnd += OnWaveOrSubWaveEnd;
        _events.OnWaveOrSubWaveStart += OnWaveOrSubWaveStart;
        _events.OnLevelCleared += ClearFallenSkeletons;
    }

    protected override void OnDisabled()
    {
        _events.OnWaveOrSubWaveEnd -= OnWaveOrSubWaveEnd;
        _events.OnWaveOrSubWaveStart -= OnWaveOrSubWaveStart;
        _events.OnLevelCleared -= ClearFallenSkeletons;
        // If OnHeroRevive were cut short before its last line, the flag would stay up and the
        // passive action would wait for ever.
        _heroReviving = false;
    }

    /// <summary>
    /// The heaps are objects of their own, so they are cleared here along with their keeper.
    /// </summary>
    protected override void OnDestroyed() => ClearFallenSkeletons();

    void AddReviveStatusEffectToAllSkeletons(int reviveCount)
    {
        if (reviveCount < 1) return;
        foreach (var kind in (ZorivSkeletonSummoner[])[Controller.Warriors, Controller.Giants])
        {
            foreach (var skeleton in kind.Group.Units) Mark(skeleton, kind, reviveCount);
        }
    }

    void Mark(UnitBehaviour skeleton, ZorivSkeletonSummoner kind, int stacks)
    {
        kind.Group.AddReviveMarks(skeleton, stacks);
        World.Effects.Play(_markEffect, skeleton.Animation.Character);
    }

    IEnumerator OnHeroRevive()
    {
        _heroReviving = true;
        Controller.PlaySFX(Controller.SkeletonReviveSound);
        // Newest first, until the number or the heaps run out: a stat of 3 with 5 heaps raises the
        // last 3, and with 2 heaps both.
        for (var left = (int)Unit.GetStat(SA.ZorivSummonSkeletonWarriors); left > 0 && _fallenSkeletons is [.., var newest]; left--)
        {
            yield return ReviveSkeleton(newest);
        }

        _heroReviving = false;
    }

    IEnumerator ReviveSkeleton(ZorivFallenSkeletonBehaviour marker)
    {
        // This has to come before the first wait, or a loop looking for the next heap could pick
        // this one again.
        _fallenSkeletons.Remove(marker);
        // Read now, because the animation below ends with the heap's destruction.
        var position = marker.Transform.Position;
        marker.PlayReviveAnimation();
        yield return Wait.Seconds(RattleSeconds);

        World.Effects.Play(_reviveEffect, position);
        yield return Wait.Seconds(SealSeconds);

        // The skeleton stands up after 0.36 + 0.35 = 0.71 seconds, while the heap is still
        // rattling.
        var skeleton = marker.Kind.Summon(position, showsAppearEffect: false);
        skeleton.Animation.PlayUntilAction(ClipNames.Appear);
        // Getting up costs one mark: a heap with 3 gives the new skeleton 2.
        marker.Kind.Group.AddReviveMarks(skeleton, marker.StacksCount - 1);

        // In the name of the boost for one wave, so that the skeleton's own passive takes it away when the wave is won.
        var grudge = Unit.GetStat(SA.ZorivSkeletonReviveTemporaryDamageIncrease);
        // A negative stat counts as 0, so the revival never weakens the skeleton.
        skeleton.SetBoost(SA.Attack, SA.AttackBoostNextRound, BigFloat.Max(grudge, 0), StatModType.PercentAdd);
        Unit.FlashCards(SA.ZorivSkeletonReviveTemporaryDamageIncrease);
        yield return Wait.Seconds(PauseAfter);
    }

    void OnWaveOrSubWaveEnd()
    {
        // His own fall ends the fight too, but it goes on if he is revived, and then he needs the heaps.
        if (Owner.isDead) return;
        // The heaps are moved and not destroyed, so they stay in sight but can no longer get up.
        _fallenSkeletonsToRemove.AddRange(_fallenSkeletons);
        _fallenSkeletons.Clear();
    }

    void OnWaveOrSubWaveStart() => Remove(_fallenSkeletonsToRemove);

    void ClearFallenSkeletons()
    {
        Remove(_fallenSkeletons);
        Remove(_fallenSkeletonsToRemove);
    }

    static void Remove(List<ZorivFallenSkeletonBehaviour> markers)
    {
        markers.ForEach(marker => marker.Object.Destroy());
        // Without this the list would keep destroyed heaps, and a later revival or removal would
        // reach for them.
        markers.Clear();
    }
}
