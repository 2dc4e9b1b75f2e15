using BackendHttp;
using Brimvale.Common.Data;
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Players;

/// <summary>The name, icon and level under which the player is shown.</summary>
public interface IPlayerInfoService : IRepositoryContainer
{
    /// <summary>What saves and profiles call a player who has chosen no name.</summary>
    const string DefaultName = PublicNames.Unchosen;

    event Action? OnPlayerLevelChanged;
    event Action? OnPlayerNameChanged;
    event Action? OnPlayerAvatarIconChanged;

    /// <summary>The name is no longer <see cref="DefaultName"/>.</summary>
    bool PlayerCustomNameIsSet();

    /// <summary>As it is shown, from 1.</summary>
    int GetPlayerLevel();

    string GetPlayerName();

    /// <summary>Stores it unchecked.</summary>
    void SetPlayerName(string playerName);

    /// <summary>In an order that never changes: bots pick from it by place.</summary>
    IReadOnlyList<IPlayerAvatarIconDefinition> GetAvatarIconDefinitions();

    IPlayerAvatarIconDefinition? GetAvatarIconDefinition(string equippedAvatarIconId);

    /// <summary>Equips the default icon if none is.</summary>
    string GetEquippedAvatarIconId();

    void EquipAvatarIconId(string avatarIconId);
    void UnlockAvatarIconId(string avatarIconId);

    /// <summary>Unlocks the icon of a hero whom the player owns.</summary>
    bool IsAvatarIconUnlocked(string avatarIconId);
}

/// <summary>Asks for a name; it opens with or without data.</summary>
public interface IPlayerProfilePanel : IUIPanel;

public sealed record UIPlayerProfilePanelData(Action? OnHideEnd) : UIPanelData;
