using Brimvale.Common.Campaign;

namespace Brimvale.Common.BattleRush;

/// <summary>The battle of a stage. It is never saved, and only its first result counts.</summary>
public interface IBattleRushBattleService : IMainChaptersBattleService
{
    void WinStage();
    void LoseStage();
    void GoToMainMenu();
}
