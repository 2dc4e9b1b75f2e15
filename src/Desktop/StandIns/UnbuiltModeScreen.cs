/*
 * Chooses the way back to the main menu once, from the scene's name when Construct runs, and takes
 * it on a Back input or through BUTTON_Back.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Core.Constants;
using Brimvale.Engine;
using Brimvale.Engine.Scenes;

namespace Brimvale.Desktop.StandIns;

/// <summary>The whole scene of a mode that isn't built yet: its name and the way back.</summary>
public sealed class UnbuiltModeScreen : Component
{
    Action _leave;

    /// <summary>
    /// A scene without its own arm leaves as from an ordinary battle, so a mode with another exit
    /// must be listed here.
    /// </summary>
    void Construct(Scene scene, IGameFlowService flow) => _leave = scene.Name switch
    {
        ScenesNames.DEMO_BATTLE => flow.GoToMainMenuFromDemoBattle,
        ScenesNames.AUTO_BATTLE => flow.GoToMainMenuFromAutoBattle,
        ScenesNames.GUILD_BOSS_RAID => flow.GoToMainMenuFromGuildBossRaidBattle,
        ScenesNames.PANTHEON => flow.GoToMainMenuFromPantheonBattle,
        _ => flow.GoToMainMenuFromBattle,
    };

    protected override void OnUpdate()
    {
        foreach (var input in World.Input.Events)
        {
            if (input.Kind == Engine.Input.InputKind.Back) BUTTON_Back();
        }
    }

    void BUTTON_Back() => _leave();
}
