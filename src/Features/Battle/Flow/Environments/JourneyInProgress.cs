using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The line that tells the player, while he has nothing to do, that the battle goes on by itself.</summary>
public sealed class JourneyInProgress : Component
{
    const float FadeInSeconds = 1;
    const float FadeOutSeconds = 0.5f;

    CanvasGroup _journeyText;

    GameConfig _config;

    /// <summary>The grid of the new decks takes its room.</summary>
    bool HasRoom => !(_config.CardGridConfig.IsEnabled && _config.NewDecksConfig.IsEnabled);

    void Construct(GameConfig config) => _config = config;

    public void ShowJourneyInProgressChanged(bool show) => _journeyText.Object.SetActive(show && HasRoom);

    public void FadeJourneyInProgressLabel(bool fadeIn) => _journeyText.FadeTo(fadeIn ? 1 : 0, fadeIn ? FadeInSeconds : FadeOutSeconds);

    protected override void OnCreated() => ShowJourneyInProgressChanged(true);
}
