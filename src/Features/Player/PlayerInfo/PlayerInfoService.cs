/*
 * Gives the game the player's name, level and profile icon, and tells it when they change. Name
 * and icon are kept by the repository, the level by the level service. The setters store first and
 * raise their event after, so a listener that reads back gets the new value. Two of the reads can
 * also write: GetEquippedAvatarIconId and IsAvatarIconUnlocked.
 */
using BackendHttp;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Players;
using static Brimvale.Common.Players.PlayerAvatarIconUnlockCondition;

namespace Brimvale.Features.PlayerInfo;

public sealed class PlayerInfoService : IPlayerInfoService
{
    readonly PlayerInfoRepository _repository;
    readonly PlayerInfoConfig _config;
    readonly IHeroesService _heroes;
    readonly IPlayerLevelService _levels;

    public PlayerInfoService(PlayerInfoRepository repository, PlayerInfoConfig config, IHeroesService heroes, IPlayerLevelService levels)
    {
        (_repository, _config, _heroes, _levels) = (repository, config, heroes, levels);

        // A merge may bring another name and icon.
        repository.WhenLoaded(() =>
        {
            OnPlayerNameChanged?.Invoke();
            OnPlayerAvatarIconChanged?.Invoke();
        });
    }

    public event Action? OnPlayerNameChanged;
    public event Action? OnPlayerAvatarIconChanged;

    public event Action? OnPlayerLevelChanged
    {
        // Subscribers are handed on to the level service, so nothing here has to raise this event.
        add => _levels.OnPlayerLevelChanged += value;
        remove => _levels.OnPlayerLevelChanged -= value;
    }

    public bool IsLoaded() => _repository.IsLoaded();
    /// <summary>
    /// Compares the cleaned name, so a stored name with nothing visible in it counts as not set.
    /// </summary>
    public bool PlayerCustomNameIsSet() => GetPlayerName() != IPlayerInfoService.DefaultName;
    /// <summary>
    /// The level service counts from 0 and players from 1.
    /// </summary>
    public int GetPlayerLevel() => _levels.GetPlayerLevel() + 1;
    // Older games took a name that nobody sees.
    public string GetPlayerName() =>
        ShownWords.Clean(_repository.GetPlayerName()) is { Length: > 0 } name ? name : IPlayerInfoService.DefaultName;
    public IReadOnlyList<IPlayerAvatarIconDefinition> GetAvatarIconDefinitions() => _config.GetPlayerAvatarIconDefinitions();
    public void UnlockAvatarIconId(string avatarIconId) => _repository.UnlockAvatarIconId(avatarIconId);

    public IPlayerAvatarIconDefinition? GetAvatarIconDefinition(string equippedAvatarIconId) =>
        _config.GetAvatarIconDefinitionById(equippedAvatarIconId);

    public void SetPlayerName(string playerName)
    {
        _repository.SetPlayerName(playerName);
        OnPlayerNameChanged?.Invoke();
    }

    public string GetEquippedAvatarIconId()
    {
        // Stores the default icon on first need, which raises OnPlayerAvatarIconChanged from
        // inside a getter. The id is stored by then, so a listener that calls back here doesn't
        // equip it again.
        if (string.IsNullOrEmpty(_repository.GetEquippedAvatarIconId()))
            EquipAvatarIconId(_config.GetDefaultAvatarIconDefinition().GetDefinitionId());
        return _repository.GetEquippedAvatarIconId()!;
    }

    public void EquipAvatarIconId(string avatarIconId)
    {
        _repository.EquipAvatarIconId(avatarIconId);
        OnPlayerAvatarIconChanged?.Invoke();
    }

    public bool IsAvatarIconUnlocked(string avatarIconId)
    {
        // Owning the hero puts the icon on the saved list, and the answer is read from that list.
        // An unknown id has no condition and depends on the list alone.
        if (ComesWithAnOwnedHero(GetAvatarIconDefinition(avatarIconId)?.GetUnlockCondition())) UnlockAvatarIconId(avatarIconId);
        return _repository.IsAvatarIconUnlocked(avatarIconId);
    }

    /// <summary>
    /// A condition of type None counts too if it names a hero. A null condition matches neither
    /// type and ends the test there.
    /// </summary>
    bool ComesWithAnOwnedHero(PlayerAvatarIconUnlockCondition? condition) =>
        condition?.GetConditionType() is ConditionType.None or ConditionType.HeroUnlocked
        && condition.GetHeroDefinition() is { } hero && _heroes.IsHeroUnlocked(hero.GetDefinitionId());
}
