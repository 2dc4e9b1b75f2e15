/*
 * Moves the battle HUD and its tray of cards between layouts. The button picks the next layout and
 * normally sends it to the battle, whose OnBattleAreaVisibilityChanged leads back to
 * AdjustVisibility, so a change requested elsewhere, such as by a lesson, moves the HUD in the
 * same way. AdjustVisibility records the layout, which the button reads on the next click, and
 * moves both the tray and this object.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>The tray of hex cards under the lanes. Its button pulls it up over them, and makes way for the drawer of the choice.</summary>
public sealed class UIBattleHudView : Component
{
    UIAllSkillsContainer _allSkillsContainer;
    string _openSound;
    string _closeSound;

    IPantheonBattleLevelBehaviour _battle;
    IPantheonBattleConfig _config;
    IBubblePopupsService _bubbles;
    IAudioService _audio;
    EBattleAreaVisibility _currentAreaVisibility = EBattleAreaVisibility.BestVisibility;

    void Construct(
        IPantheonBattleLevelBehaviour battle, IPantheonBattleConfig config, IBubblePopupsService bubbles, IAudioService audio) =>
        (_battle, _config, _bubbles, _audio) = (battle, config, bubbles, audio);

    protected override void OnCreated()
    {
        _allSkillsContainer.AdjustVisibility(_currentAreaVisibility, animated: false);
        _battle.OnBattleAreaVisibilityChanged += AdjustVisibility;
    }

    protected override void OnDisabled() => _bubbles.HideAllBubbles();

    protected override void OnDestroyed() => _battle.OnBattleAreaVisibilityChanged -= AdjustVisibility;

    void AdjustVisibility(EBattleAreaVisibility visibility)
    {
        _currentAreaVisibility = visibility;
        _bubbles.HideAllBubbles();
        _allSkillsContainer.AdjustVisibility(visibility, animated: true);
        // Jumps a move under way to its end, so that the new one starts from the previous layout's
        // resting place.
        Transform.KillTweens(complete: true);
        Transform.MoveLocalTo(new Vector2(0, -_config.GetBattleHudYOffsetForLayout(visibility)), _config.BattleAreaVisibilityChangeDuration)
            .Eased(_config.BattleAreaVisibilityChangeInEase).InRealTime();
    }

    void BUTTON_VisibilityStateChangeClick()
    {
        // Any layout other than BestVisibility counts as open, so the click leads back to
        // BestVisibility with the close sound.
        var isClosed = _currentAreaVisibility == EBattleAreaVisibility.BestVisibility;
        var visibility = isClosed ? EBattleAreaVisibility.MediumVisibility : EBattleAreaVisibility.BestVisibility;
        _audio.PlaySfx(isClosed ? _openSound : _closeSound);

        // With one lane left there is room for the tray as it is.
        var isOneLeft = _battle.PlayerLaneLevelBehaviour.IsInLoseState() || _battle.OpponentLaneLevelBehaviour.IsInLoseState();
        // Bypasses the battle, so only the HUD and its tray move and no layout change is requested
        // for the lanes.
        if (isOneLeft) AdjustVisibility(visibility);
        else _battle.UpdateBattleAreaVisibility(visibility);
    }
}
