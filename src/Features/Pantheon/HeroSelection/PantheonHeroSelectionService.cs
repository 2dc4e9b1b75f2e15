/*
 * Decides which heroes meet in ranked and friendly matches. The ranked player's hero isn't kept
 * here but read from the chapters, and the ranked opponent is drawn at the first request and held
 * in memory. The friendly heroes come from the repository once it has loaded, and each new choice
 * is saved there. Events tell listeners which mode has changed, and Dispose ends the subscription
 * to the chapters.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonHeroSelectionService : IPantheonHeroSelectionService, IDisposable
{
    readonly IPantheonHeroSelectionConfig _config;
    readonly IPantheonMatchmakingConfig _matchmaking;
    readonly PantheonHeroSelectionRepository _repository;
    readonly IHeroesService _heroes;
    readonly IMainChapterService _chapters;
    readonly ITutorialService _tutorial;
    readonly IRandom _random;

    /// <summary>
    /// Null means that no opponent is drawn yet. This isn't saved, so a new run draws again.
    /// </summary>
    IHeroDefinition? _opponentHeroForMainMode;
    IHeroDefinition? _playerHeroForFriendlyMode;
    IHeroDefinition? _opponentHeroForFriendlyMode;

    public PantheonHeroSelectionService(IPantheonHeroSelectionConfig config, IPantheonMatchmakingConfig matchmaking,
        PantheonHeroSelectionRepository repository, IHeroesService heroes, IMainChapterService chapters, ITutorialService tutorial,
        IRandom random)
    {
        (_config, _matchmaking, _repository, _heroes) = (config, matchmaking, repository, heroes);
        (_chapters, _tutorial, _random) = (chapters, tutorial, random);
        // The ranked hero can also be changed outside this service, and listeners here must hear
        // of that too.
        chapters.OnEquippedHeroChanged += HandleEquippedHeroChanged;
        repository.WhenLoaded(OnRepositoryLoaded);
    }

    public event Action? OnAllSelectedHeroesChanged;
    public event Action<EPantheonGameModeType>? OnPlayerSelectedHeroChanged;
    public event Action<EPantheonGameModeType>? OnOpponentSelectedHeroChanged;

    public List<IHeroDefinition> GetAllPantheonHeroDefinitions() => [.. _heroes.GetHeroDefinitions()];

    /// <summary>
    /// Every mode but Friendly reads the chapters' hero. The friendly one is null until the
    /// repository has loaded.
    /// </summary>
    public IHeroDefinition? GetPlayerHeroDefinition(EPantheonGameModeType gameModeType) =>
        gameModeType == EPantheonGameModeType.Friendly ? _playerHeroForFriendlyMode : _chapters.GetEquippedHeroDefinition();

    public void SetPlayerHeroDefinition(IHeroDefinition heroDefinition, EPantheonGameModeType gameModeType)
    {
        // A ranked choice also changes the hero of the chapters and saves nothing in this
        // repository.
        if (gameModeType == EPantheonGameModeType.Main)
        {
            // Which raises the event itself for another hero
            if (_chapters.GetEquippedHeroDefinition() == heroDefinition) HandleEquippedHeroChanged();
            else _chapters.EquipHero(heroDefinition.GetDefinitionId());
            return;
        }

        _playerHeroForFriendlyMode = heroDefinition;
        _repository.SetFriendlyModeSelectedPlayerHeroDefinitionId(heroDefinition.GetDefinitionId());
        OnPlayerSelectedHeroChanged?.Invoke(gameModeType);
    }

    /// <summary>
    /// The ??= belongs to the last branch only: the first ranked request draws an opponent and
    /// later ones return the same. The draw raises no event.
    /// </summary>
    public IHeroDefinition? GetOpponentHeroDefinition(EPantheonGameModeType gameModeType) =>
        gameModeType == EPantheonGameModeType.Friendly ? _opponentHeroForFriendlyMode : _opponentHeroForMainMode ??= ChooseOpponent();

    public void SetOpponentHeroDefinition(IHeroDefinition? heroDefinition, EPantheonGameModeType gameModeType)
    {
        // Null is allowed here and clears the opponent, so the next request draws a new one.
        if (gameModeType == EPantheonGameModeType.Main) _opponentHeroForMainMode = heroDefinition;
        else
        {
            // Checked before anything is written, so a null leaves the friendly choice and its
            // save as they were.
            ArgumentNullException.ThrowIfNull(heroDefinition);
            _opponentHeroForFriendlyMode = heroDefinition;
            _repository.SetFriendlyModeSelectedOpponentHeroDefinitionId(heroDefinition.GetDefinitionId());
        }

        OnOpponentSelectedHeroChanged?.Invoke(gameModeType);
    }

    /// <summary>
    /// Otherwise the chapters service would keep this object alive and go on calling it.
    /// </summary>
    public void Dispose() => _chapters.OnEquippedHeroChanged -= HandleEquippedHeroChanged;

    void HandleEquippedHeroChanged() => OnPlayerSelectedHeroChanged?.Invoke(EPantheonGameModeType.Main);

    void OnRepositoryLoaded()
    {
        var usual = _config.DefaultEquippedHeroDefinition.GetDefinitionId();
        // Each side gets the default on its own, so a saved opponent survives a missing player
        // hero. This has to come before the lookups below, which need both ids.
        if (string.IsNullOrEmpty(_repository.GetFriendlyModeSelectedPlayerHeroDefinitionId()))
            _repository.SetFriendlyModeSelectedPlayerHeroDefinitionId(usual);
        if (string.IsNullOrEmpty(_repository.GetFriendlyModeSelectedOpponentHeroDefinitionId()))
            _repository.SetFriendlyModeSelectedOpponentHeroDefinitionId(usual);
        _playerHeroForFriendlyMode = _heroes.GetHeroDefinition(_repository.GetFriendlyModeSelectedPlayerHeroDefinitionId()!);
        _opponentHeroForFriendlyMode = _heroes.GetHeroDefinition(_repository.GetFriendlyModeSelectedOpponentHeroDefinitionId()!);
        // Raised last, when both friendly heroes can be read.
        OnAllSelectedHeroesChanged?.Invoke();
    }

    IHeroDefinition? ChooseOpponent()
    {
        var playerId = GetPlayerHeroDefinition(EPantheonGameModeType.Main)?.GetDefinitionId() ?? "";
        // Until the tutorial is completed the opponent is fixed, and never the player's own hero
        // if the two configured ones differ. With A first and B second, a player with A meets B
        // and anyone else meets A.
        if (!_tutorial.GetPantheonGameplayCompleted())
        {
            var first = _config.MainModeTutorialOpponentHeroDefinition;
            return first.GetDefinitionId() == playerId ? _config.MainModeTutorialSecondOpponentHeroDefinition : first;
        }

        var anyone = _config.MainModeOpponentHeroDefinitions;
        // The weighted choice goes first. If it gives none, one of the configured heroes is drawn
        // at random, and if that list is empty the first known hero is taken. The result is null
        // only when there are no heroes at all.
        return _matchmaking.GetWeightedOpponent(playerId)
            ?? (anyone.Count > 0 ? anyone[_random.Next(anyone.Count)] : _heroes.GetHeroDefinitions().FirstOrDefault());
    }
}
