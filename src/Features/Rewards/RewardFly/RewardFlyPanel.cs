/*
 * Shows rewards as icons that fly to their place on screen. On show the panel takes the whole
 * queue from the service, and Play turns each entry into flights: purple stars ask their
 * destination for a target one by one, while the icons of another reward share one target found
 * through the service. Launch starts each flight as a routine and keeps it in _flights, which Play
 * waits on before closing. The service's close event can end the show earlier.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Panels;

namespace Brimvale.Features.Rewards.Fly;

/// <summary>Plays the queue of flights over the hub, and closes when the last icon has landed. It stops no click.</summary>
public sealed class RewardFlyPanel : UIPanel<RewardFlyPanelData>, IRewardFlyPanel
{
    /// <summary>Purple stars start in its middle, unless the screen names their origin.</summary>
    SceneObject _rewardsRoot;

    Template _purpleStarRewardDisplay;
    Template<Image> _genericRewardDisplay;
    RewardLooks _looks;
    float _starsAboveOrigin = 550;
    float _spreadRadius = 150;
    /// <summary>
    /// Caps generic icons, not purple stars. Eight icons set off 1.05 / 7 = 0.15 seconds apart in
    /// RewardFlight.
    /// </summary>
    int _maxIconOfType = 8;
    string _purpleStartCollectSoundId = "";

    // Dice of its own: what is only seen must not change a seeded battle.
    readonly SeededRandom _random = new(1);
    readonly List<Routine> _flights = [];

    IRewardFlyService _service;
    IPurpleStarsDailyPacksService _packs;
    ISeasonPassService _seasonPass;
    IAudioService _audio;
    IInstantiator _instantiator;

    void Construct(IRewardFlyService service, IPurpleStarsDailyPacksService packs, ISeasonPassService seasonPass, IAudioService audio,
        IInstantiator instantiator) =>
        (_service, _packs, _seasonPass, _audio, _instantiator) = (service, packs, seasonPass, audio, instantiator);

    public override void OnShowStart() => StartRoutine(Play(_service.ConsumePendingRewards()));

    public override bool OnBackPressed()
    {
        // Closes by way of the service event, to which the panel itself subscribes while enabled.
        _service.RequestCloseRewardFlyPanel();
        return true;
    }

    protected override void OnEnabled() => _service.RequestCloseRewardFly += Close;
    protected override void OnDisabled() => _service.RequestCloseRewardFly -= Close;
    /// <summary>
    /// Also halts flights under way, whose arrival callbacks then do not run.
    /// </summary>
    protected override void OnHideStart() => StopAllRoutines();
    protected override void OnHideEnd() => _panelData?.OnClosed?.Invoke();

    IEnumerator Play(IReadOnlyList<RewardFlyData> entries)
    {
        foreach (var entry in entries)
        {
            // A reward without an amount counts as 1, and an amount beyond the int range is
            // capped. An override of 1 or more replaces it: for a generic reward of 5000 with a
            // cap of 8, override 0 gives 8 icons and override 3 gives 3.
            var own = int.CreateSaturating((entry.Reward as IAmountRewardInfo)?.GetAmount() ?? 1);
            var amount = entry.OverrideAmount >= 1 ? entry.OverrideAmount : own;
            if (entry.Reward.GetRewardType() != ERewardType.PurpleStar) SpawnGeneric(entry, Math.Min(amount, _maxIconOfType));
            else if (entry.Destination == RewardFlyDestination.DailyPacks) SpawnStars(_packs, amount);
            else if (entry.Destination == RewardFlyDestination.SeasonPass) SpawnStars(_seasonPass, amount);
            else Log.Warning($"[RewardFlyPanel] Unsupported destination: {entry.Destination}");
            yield return null;
        }
        // True at once when nothing was launched, so an empty queue just closes the panel.
        yield return Wait.Until(() => _flights.TrueForAll(flight => flight.IsDone));
        Close();
    }

    void SpawnStars(IPurpleStarsDestination destination, int count)
    {
        // Stays null without an origin, and Launch then leaves the star where it was created.
        var origin = _packs.GetOrigin()?.Position - new Vector2(0, _starsAboveOrigin);
        for (var index = 0; index < count; index++)
        {
            // Asked before the star is created, so that none is left on screen without a target.
            if (destination.GetIconTarget() is not { } target)
            {
                Log.Info($"[RewardFlyPanel] No more targets for purple star {index}");
                return;
            }
            Launch(_instantiator.Instantiate(_purpleStarRewardDisplay, _rewardsRoot), origin, target, index, count, () =>
            {
                _audio.PlaySfx(_purpleStartCollectSoundId);
                destination.NotifyPurpleStarCollected();
            });
        }
    }

    void SpawnGeneric(RewardFlyData entry, int count)
    {
        if (_service.GetGenericTarget(entry) is not { } target)
        {
            Log.Info($"[RewardFlyPanel] No generic target found for reward {entry.Reward.GetRewardType()}");
            return;
        }
        for (var index = 0; index < count; index++)
        {
            var icon = _instantiator.Instantiate(_genericRewardDisplay, _rewardsRoot);
            icon.Sprite = _looks.Find(entry.Reward)?.Icon;
            Launch(icon.Object, entry.StartPosition, target, index, count, onArrival: null);
        }
    }

    void Launch(SceneObject icon, Vector2? start, Transform target, int index, int count, Action? onArrival)
    {
        // Fly starts from the icon's position, so the layout is brought up to date before that
        // position is set or read.
        World.Interface.UpdateLayout();
        if (start is { } place) icon.Transform.Position = place;
        _flights.Add(StartRoutine(new RewardFlight(icon.Transform, target, index, count, _random).Fly(_spreadRadius, onArrival)));
    }
}
