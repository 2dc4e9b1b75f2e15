/*
 * Shows a hero as a live unit with name and level, and plays an endless cycle of run, idle, attack
 * and idle. Both Display and OnEnabled start the loop, because a routine is started only while the
 * component is active; OnDisabled stops it. Each start first stops the routine before it, so two
 * loops don't drive the same unit.
 */
using System.Collections;
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>A hero who shows what he can do: he runs, rests, attacks, and rests again.</summary>
public sealed class UISpecificHeroAnimatedRewardDisplay : UIRewardDisplayItemBase
{
    UIUnitDisplay _heroIcon;
    Text _heroLevelText;
    Text? _heroNameText;
    int _heroRunAnimationCycles = 1;
    float _idleWaitBetweenAnimations, _heroUnitScale = 1;

    IHeroesService _heroes;
    Routine? _animationLoopCoroutine;
    bool _skipAttackAnimation;

    void Construct(IHeroesService heroes) => _heroes = heroes;

    public override void Display(IRewardInfo rewardInfo)
    {
        if (rewardInfo is not ISpecificHeroRewardInfo reward || _heroes.GetHeroDefinition(reward.GetHeroId()) is not { } hero) return;

        _heroNameText?.Key = hero.GetNameKey();
        _heroLevelText.SetKey("rewards.heroLevel", reward.GetLevel());
        _heroIcon.DisplayUnitAsync(hero, _heroUnitScale).LogFailure("An exception occured while displaying the reward info: ");
        _heroIcon.DisableShadow();
        StartRunAttackLoop();
    }

    /// <summary>He only runs and rests. Say it after <see cref="Display"/>.</summary>
    public void SkipAttackAnimation() => _skipAttackAnimation = true;

    protected override void OnEnabled() => StartRunAttackLoop();
    protected override void OnDisabled() => StopAnimationLoop();

    void StartRunAttackLoop()
    {
        StopAnimationLoop();
        if (IsActiveAndEnabled) _animationLoopCoroutine = StartRoutine(PlayRunAttackLoop());
    }

    void StopAnimationLoop() => _animationLoopCoroutine?.Stop();

    IEnumerator PlayRunAttackLoop()
    {
        // Display doesn't await the unit, so the loop waits here before it plays clips or reads
        // their lengths from Character.
        yield return Wait.Until(() => _heroIcon.IsUnitDisplayed);

        while (true)
        {
            _heroIcon.PlayLoopedAnimationClip(ClipNames.Run);
            // The run clip loops, so this wait decides how long it is seen: 3 cycles of a 0.8
            // second clip last 2.4 seconds, and a setting of 0 or less still gives one cycle.
            yield return Wait.RealSeconds(Math.Max(_heroRunAnimationCycles, 1) * _heroIcon.Character.LengthOf(ClipNames.Run));

            _heroIcon.PlayLoopedAnimationClip(ClipNames.Idle);
            yield return Wait.RealSeconds(_idleWaitBetweenAnimations);

            // Read anew in each round, so SkipAttackAnimation also works on a loop that is already
            // running; the two idle waits then follow each other.
            if (!_skipAttackAnimation)
            {
                _heroIcon.PlayAttackAnimation();
                yield return Wait.RealSeconds(_heroIcon.Character.LengthOf(ClipNames.Attack));
            }

            yield return Wait.RealSeconds(_idleWaitBetweenAnimations);
        }
    }
}
