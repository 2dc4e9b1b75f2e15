using Brimvale.Common.Guild;
using Brimvale.Common.Players;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>Whom a guild lets in: its way of joining, and the lowest level, in another colour for a player who is below it.</summary>
public sealed class UIGuildPolicyView : Component
{
    /// <summary>One for each way of joining, in its order.</summary>
    List<SceneObject> _joinPolicyList = [];

    Text _minLevelText;
    Color _highLevelEnoughColor = Color.White;
    Color _tooLowLevelColor = Color.White;

    IPlayerInfoService _playerInfoService;

    void Initialize(IPlayerInfoService playerInfoService) => _playerInfoService = playerInfoService;

    public void Refresh(IGuildDetails guildDetails)
    {
        var settings = guildDetails.GetJoiningSettings();
        var shown = Math.Clamp((int)settings.GetJoiningPolicy(), 0, _joinPolicyList.Count - 1);
        foreach (var (index, policy) in _joinPolicyList.Index()) policy.SetActive(index == shown);

        var minLevel = settings.GetRequirements().GetMinLevel();
        _minLevelText.Value = $"{minLevel}";
        _minLevelText.Color = _playerInfoService.GetPlayerLevel() < minLevel ? _tooLowLevelColor : _highLevelEnoughColor;
    }
}
