/*
 * Sums up the finished season from its panel data: highest league, battles won, position and
 * whether a reward waits. It fills everything in at opening and plays a sound as the badge lands.
 * The one button closes the panel and then tells the opener through OnClosed.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Players;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>How the season that is over went for the player.</summary>
public sealed class UIPantheonSeasonEndedPanel : UIPanel<UIPantheonSeasonEndedPanelData>, IUIPantheonSeasonEndedPanel
{
    Text _highestLeagueLabel, _wonBattlesLabel, _leaguePositionLabel;
    UIButton _closeButton;
    Image _leagueBadge;
    UIPlayerAvatarWithFrame _playerAvatar;
    StringWithTranslation _claimRewardsText = "league.ended.claim";
    StringWithTranslation _closeText = "league.close";
    StringWithTranslation _wonBattlesText = "league.ended.won";
    StringWithTranslation _leaguePositionText = "league.ended.position";

    IUserInfoService _users;
    IPantheonSeasonService _season;
    IAudioService _audio;

    void Construct(IUserInfoService users, IPantheonSeasonService season, IAudioService audio) =>
        (_users, _season, _audio) = (users, season, audio);

    public override void OnShowStart()
    {
        _highestLeagueLabel.Value = _panelData.HighestLeagueName;
        _wonBattlesLabel.SetKey(_wonBattlesText.Key, _panelData.WonBattlesCount);
        // A position of 0 or less counts as none, and its label is hidden.
        _leaguePositionLabel.Object.SetActive(_panelData.LeaguePosition > 0);
        _leaguePositionLabel.SetKey(_leaguePositionText.Key, _panelData.LeaguePosition, _panelData.HighestLeagueName);
        // Only the wording differs. The click does the same with or without a reward.
        _closeButton.Text = (_panelData.HasReward ? _claimRewardsText : _closeText).Key;
        _playerAvatar.ShowPlayer(_users.GetPlayerUserInfo());
        // The data carries the league's name alone, so the badge is found by comparing names. If
        // none matches, the player's current league lends its icon.
        _leagueBadge.Sprite = _season.AllLeagueItems.FirstOrDefault(league => league.Name == _panelData.HighestLeagueName)?.Icon
            ?? _season.CurrentLeagueItem?.Icon;
        _leagueBadge.Object.JLandInScale(0.4f, 3);
        _audio.PlaySfx("level-up");
    }

    void BUTTON_OnCloseClick()
    {
        // Taken before Close so the call no longer depends on the panel's data, and invoked after
        // it, so what the callback opens does not meet this panel.
        var onClosed = _panelData?.OnClosed;
        Close();
        onClosed?.Invoke();
    }
}
