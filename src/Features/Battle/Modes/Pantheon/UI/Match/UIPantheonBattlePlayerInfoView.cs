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

    /// <param name="nameKey">A text to show in place of the name.</param>
    public void SetData(IPantheonMatchmakingCustomizationInfo customizationInfo, string? nameKey = null)
    {
        if (nameKey == null) _nameText.Value = customizationInfo.Name;
        else _nameText.Key = nameKey;
        _avatarWithFrame.ShowPlayer(customizationInfo);
        var score = customizationInfo.RankingScore;
        _rankingScoreText?.Value = score <= _numberToStatFormattingRankingScoreAbove ? $"{score}" : NumberFormatter.Format(score);
    }
}
