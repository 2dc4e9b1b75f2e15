using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>One of the two players: face, name and, where there is room, glory.</summary>
public sealed class UIPantheonBattlePlayerInfoView : Component
{
    Text _nameText;
    Text? _rankingScoreText;
    UIPlayerAvatarWithFrame _avatarWithFrame;

    /// <summary>The largest number that is written out.</summary>
    int _numberToStatFormattingRankingScoreAbove = 99999;

    public void SetData(IPantheonMatchmakingCustomizationInfo customizationInfo)
    {
        _nameText.Value = customizationInfo.Name;
        _avatarWithFrame.ShowPlayer(customizationInfo);
        var score = customizationInfo.RankingScore;
        _rankingScoreText?.Value = score <= _numberToStatFormattingRankingScoreAbove ? $"{score}" : NumberFormatter.Format(score);
    }
}
