/*
 * Shows one charm as a tile whose look follows its state: locked, purchasable or owned. Initialize
 * binds the charm and draws it, and RefreshState must be called when its state changes, as nothing
 * here subscribes to it. Buying and equipping are left to the click callback; the owner then calls
 * PlayTransitionToPurchased or SetEquipped to show the result. Shaking runs as a routine and the
 * delayed unlocking as a tween, each kept in a field so it can be stopped.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>A charm to buy or to put into the chosen slot. One that would fit shakes now and then.</summary>
public sealed class UIPantheonUnitModifierListItem : Component
{
    const float ShakeSeconds = 0.4f;

    UITile _tile;
    Image _leagueBadge;
    SceneObject _notificationMarker;
    float _shakeScale = 0.08f, _shakeRotation = 6, _shakeInterval = 0.9f;
    string _purchaseSound = "claim-burst", _purchaseEffect = "coin-burst";

    IAudioService _audio;
    IPantheonSeasonService _season;
    UISpawnScaleAnimator? _spawnAnimator;
    Action<IPantheonUnitModifierServiceItem> _onClick;
    Routine? _shake;
    Tween? _opening;

    public IPantheonUnitModifierServiceItem ModifierServiceItem { get; private set; }

    void Construct(IAudioService audio, IPantheonSeasonService season) => (_audio, _season) = (audio, season);

    public void Initialize(IPantheonUnitModifierServiceItem charm, bool isEquipped, Action<IPantheonUnitModifierServiceItem> onClick)
    {
        (ModifierServiceItem, _onClick) = (charm, onClick);
        // Ends a shake left from the charm shown before; the caller turns it on again if the new
        // one fits.
        SetShaking(false);
        _tile.Icon = charm.Definition.ModifierDefinition.Icon;
        RefreshState();
        SetEquipped(isEquipped);
    }

    public void Appear(int refreshToken, float delay) => (_spawnAnimator ??= new UISpawnScaleAnimator(Object)).Play(refreshToken, delay);

    /// <summary>The charm of a league that was just reached loses its lock before the player's eyes.</summary>
    public void PlayToPurchasable(float delay)
    {
        // Only the drawing is set to locked, while the charm keeps its real state. When the delay
        // is over, RefreshState reads that state and the tile changes.
        ShowState(EPantheonUnitModifierState.Locked);
        _notificationMarker.SetActive(false);
        _opening = World.Tweens.Call(delay, () =>
        {
            RefreshState();
            Transform.JPunch(new Vector2(0.15f));
        }).InRealTime().BoundTo(this);
    }

    public void RefreshState()
    {
        // Drops an unlocking that is still waiting, so its punch does not come after the tile has
        // already been redrawn. The delayed call itself also passes through here.
        _opening?.Kill();
        _opening = null;
        ShowState(ModifierServiceItem.State);
        _notificationMarker.SetActive(ModifierServiceItem.HasNewNotification);
    }

    public void SetEquipped(bool isEquipped) => _tile.Chosen = _tile.Checked = isEquipped;

    /// <summary>
    /// Call this after the charm has been bought: the look comes from its current state, and the
    /// effects play whatever that state is.
    /// </summary>
    public void PlayTransitionToPurchased()
    {
        RefreshState();
        Transform.JPunch(new Vector2(0.25f), duration: 0.35f);
        World.Effects.Play(_purchaseEffect, Transform);
        _audio.PlaySfx(_purchaseSound);
    }

    public void SetShaking(bool isShaking, float startDelay = 0)
    {
        // Compares the wish with whether a shake is really running. Asking again during a shake
        // changes nothing, not even its start delay, while a routine that has finished may be
        // started anew.
        if (isShaking == _shake is { IsDone: false }) return;
        _shake?.Stop();
        _shake = isShaking ? StartRoutine(Shake(startDelay)) : null;
    }

    IEnumerator Shake(float startDelay)
    {
        yield return Wait.RealSeconds(startDelay);
        while (true)
        {
            Transform.JPunch(new Vector2(_shakeScale), ShakeSeconds);
            Transform.PunchRotation(_shakeRotation, ShakeSeconds).InRealTime();
            // Counts from the start of the shake, so the pause comes on top of it: 0.4 + 0.9 = 1.3
            // seconds from one shake to the next.
            yield return Wait.RealSeconds(ShakeSeconds + _shakeInterval);
        }
    }

    /// <summary>
    /// Takes the state as an argument so that PlayToPurchasable can draw one that differs from the
    /// charm's own. It does not touch the notification marker, which the callers set.
    /// </summary>
    void ShowState(EPantheonUnitModifierState state)
    {
        var charm = ModifierServiceItem;
        _tile.Rarity = state switch
        {
            EPantheonUnitModifierState.Unlocked => "epic",
            EPantheonUnitModifierState.AvailableForUnlock => "rare",
            _ => "common",
        };
        _tile.Locked = state == EPantheonUnitModifierState.Locked;
        // The price shows only while the charm can be bought. Otherwise the text is emptied, so a
        // reused tile does not keep an old price.
        _tile.Value = state == EPantheonUnitModifierState.AvailableForUnlock ? charm.UnlockCostInfo.GetCostTextWithIcon() : "";
        _leagueBadge.Object.SetActive(_tile.Locked);
        // Looked up in every state, though the badge is visible only on a locked tile. Without a
        // matching league the sprite becomes null.
        _leagueBadge.Sprite = _season.LeagueOf(charm)?.Icon;
    }

    void BUTTON_OnClick() => _onClick(ModifierServiceItem);
}

/// <summary>
/// Matches the league type in the charm's definition against the season's leagues and takes the
/// first hit, or null if the season has none of that type.
/// </summary>
static class CharmLeagues
{
    /// <summary>The league that brings a charm.</summary>
    public static IPantheonSeasonLeagueItem? LeagueOf(this IPantheonSeasonService season, IPantheonUnitModifierServiceItem charm) =>
        season.AllLeagueItems.FirstOrDefault(league => league.LeagueType == charm.Definition.LeagueToBecomeUnlockableAt);
}
