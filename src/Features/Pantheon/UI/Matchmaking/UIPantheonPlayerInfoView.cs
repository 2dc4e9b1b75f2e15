/*
 * Puts one side's customization info into the name, score and avatar; the versus view calls
 * SetData once for each side, with the player's info and the bot's.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;

namespace Brimvale.UI.Pantheon;

/// <summary>The nameplate of one side: face, name and glory.</summary>
public sealed class UIPantheonPlayerInfoView : Component
{
    Text _nameText, _rankingScoreText;
    UIPlayerAvatarWithFrame _avatarWithFrame;

    public void SetData(IPantheonMatchmakingCustomizationInfo info)
    {
        _nameText.Value = info.Name;
        _rankingScoreText.Value = LeagueLookups.FormatGlory(info.RankingScore);
        _avatarWithFrame.ShowPlayer(info);
    }
}
