using System.Collections;
using Brimvale.Features.Battle.HeroKits.Companions;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Zoriv;

/// <summary>When a card has ordered it, all skeletons rush together in Zoriv's next turn and stand up as one giant.</summary>
public sealed class ZorivMergeSkeletonsToBig : UnitPassiveActionBehaviour
{
    const string QueueStat = "ZorivMergeNextTurn";
    const float GatherSeconds = 0.5f;
    const float PauseAfter = 0.15f;
    static readonly Vector2 BeforeHim = new(2, 0);

    int _sortOrder = 999999;

    /// <summary>A merge is offered only while fewer giants live.</summary>
    int _maxBigSkeletonWarriorsAmount = 3;

    /// <summary>A merge is offered only from so many skeletons on; it takes all that there are.</summary>
    int _amountSkeletonsToMergeInToBigOne = 3;

    string _appearEffect = "zo-merge";
    string? _appearSound;

    InGameEventsContainer _events;

    ZorivSkeletonsController Controller => field ??= GetComponent<ZorivSkeletonsController>()!;

    // A stat, because the battle is saved between the purchase of the card and the merge.
    bool MergeNextTurn
    {
        get => Unit.GetStat(QueueStat, 0) > 0;
        set => Unit.Stats.SetAttribute(QueueStat, value ? 1 : 0);
    }

    void Construct(InGameEventsContainer events) => _events = events;

    public override int GetSortOrder() => _sortOrder;

    public void AddMergeToQueue()
    {
        MergeNextTurn = true;

        // It takes all skeletons: another one bought before it would be paid for nothing.
        Unit.SetStat(SA.ZorivCanMergeBigSkeleton, 0);
    }

    public void CheckBigSkeletonSpawnCondition()
    {
        var hasRoom = Controller.Giants.Group.Count < _maxBigSkeletonWarriorsAmount;
        Unit.SetStat(SA.ZorivCanMergeBigSkeleton, hasRoom && Controller.Warriors.Group.Count >= _amountSkeletonsToMergeInToBigOne ? 1 : 0);
    }

    public override IEnumerator OnPassiveActionCoroutine()
    {
        if (!MergeNextTurn) yield break;
        MergeNextTurn = false;
        yield return StartRoutine(MergeAndSpawnBigSkeleton());
    }

    protected override void OnEnabled() => _events.OnEndWaveBattle += CheckBigSkeletonSpawnCondition;

    protected override void OnDisabled() => _events.OnEndWaveBattle -= CheckBigSkeletonSpawnCondition;

    IEnumerator MergeAndSpawnBigSkeleton()
    {
        var skeletons = Controller.Warriors.Group.Units.ToList();
        var center = Controller.Warriors.Group.GetAttackables().MidPoint() ?? Unit.PointAhead(BeforeHim);
        foreach (var skeleton in skeletons)
        {
            skeleton.UnitEffectsBehaviour.RemoveAllEffects();
            skeleton.Animation.Run();
            skeleton.Transform.MoveTo(center, GatherSeconds).Eased(Ease.EaseInQuad);
        }

        Unit.Animation.PlayUntilAction(Unit.Animation.SpecialAttackAnimation);
        yield return Wait.Seconds(GatherSeconds);

        Controller.Warriors.isMerging = true;
        skeletons.ForEach(CompanionGroup.Dissolve);
        Controller.Warriors.isMerging = false;

        var giant = Controller.Giants.SummonBigSkeletonWarriors(center);
        Controller.Revive.TryAddReviveStatusEffect(giant, Controller.Giants);
        World.Effects.Play(_appearEffect, giant.Animation.Character);
        Controller.PlaySFX(_appearSound);
        yield return Wait.Seconds(PauseAfter);
    }
}
