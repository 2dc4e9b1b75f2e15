/*
 * Runs a text script of commands one after another and gathers a CSV line for each finished
 * battle. EnqueCommandsFromScript checks the whole script before it replaces the queue and calls
 * ExecuteNextCommand, which loops until a play mode is set, as Play does. Control then comes back
 * through OnBattleEnded, which hands the result to the mode, and the mode either starts another
 * battle or calls ExecuteNextCommand to go on. Once the queue is empty, Stop clears the overrides
 * and leaves the auto battle scene.
 */
using System.Text;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Rewards;
using Brimvale.Common.Tutorial;
using Brimvale.Core.Constants;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Scenes;
using static Brimvale.Features.AutoBattler.ScriptParser;

namespace Brimvale.Features.AutoBattler;

public sealed partial class AutoBattlerService : IAutoBattlerService
{
    const string ReportHeader = "HeroId,Result,Wave,Subwave";

    readonly IMainChapterService _chapters;
    readonly IMainChaptersBattleService _battle;
    readonly IHeroesService _heroes;
    readonly IGearService _gear;
    readonly IRewardsService _rewards;
    readonly IBlueStarsService _blueStars;
    readonly ITutorialService _tutorial;
    readonly IChapterStatsCheatsService _stats;
    readonly ICheatsService _cheats;
    readonly IGameFlowService _flow;
    readonly IPopupTextMessageService _messages;
    readonly SceneLoader _scenes;
    readonly World _world;

    readonly ScriptParser _parser = new();
    /// <summary>
    /// A script that uses a name missing from these keys is refused as a whole.
    /// </summary>
    readonly Dictionary<string, Action<Command>> _commands;
    readonly Queue<Command> _commandQueue = [];
    readonly StringBuilder _report = new();
    /// <summary>
    /// Null lets the command loop run on; a mode in here makes it wait for the battles that the
    /// mode plays.
    /// </summary>
    IAutoPlayMode? _currentPlayMode;
    int _skillSelectionPolicy;
    /// <summary>
    /// Goes behind the hero id in the report, and falls back to null with each new script.
    /// </summary>
    string? _batchTag;

    public AutoBattlerService(IMainChapterService chapters, IMainChaptersBattleService battle, IHeroesService heroes, IGearService gear,
        IRewardsService rewards, IBlueStarsService blueStars, ITutorialService tutorial, IChapterStatsCheatsService stats,
        ICheatsService cheats, IGameFlowService flow, IPopupTextMessageService messages, SceneLoader scenes, World world)
    {
        (_chapters, _battle, _heroes, _gear, _rewards, _blueStars) = (chapters, battle, heroes, gear, rewards, blueStars);
        (_tutorial, _stats, _cheats, _flow, _messages) = (tutorial, stats, cheats, flow, messages);
        (_scenes, _world) = (scenes, world);
        _commands = CreateCommands();
    }

    public int? MIN_CHAPTER_POWER_OVERRIDE { get; set; }
    public int? MAX_CHAPTER_POWER_OVERRIDE { get; set; }

    ILog Log => _world.Log;

    public int GetSkillSelectionPolicy() => _skillSelectionPolicy;

    public void EnqueCommandsFromScript(string script)
    {
        if (!_cheats.CheatsAllowed) return;

        var commands = _parser.Parse(script);
        // Names are checked before anything runs, so a typo in the last line can't leave a script
        // half done.
        var unknown = commands.FindAll(command => !_commands.ContainsKey(command.Name));
        foreach (var command in unknown) Log.Error(Complain(command));
        if (unknown.Count > 0 || commands.Count == 0)
        {
            Log.Error("Command parsing failed. Aborting execution.");
            // The log gets a line for each unknown command, the popup only the first.
            _messages.ShowMessage(unknown.Count > 0 ? Text.Escape(Complain(unknown[0])) : "There is nothing to run.");
            return;
        }

        // A new script replaces whatever is left of a running one, and its report starts again
        // from the header.
        _commandQueue.Clear();
        commands.ForEach(_commandQueue.Enqueue);
        _report.Clear().AppendLine(ReportHeader);
        (_batchTag, _skillSelectionPolicy) = (null, 0);
        ExecuteNextCommand();
    }

    public void OnBattleEnded(bool isWin)
    {
        var result = isWin ? "Win" : "Lose";
        var hero = _chapters.GetEquippedHeroDefinition()?.GetDefinitionId() ?? "";
        var tag = _batchTag == null ? "" : $"_{_batchTag}";
        // A win of hero "knight" with tag "a" at wave 3, subwave 1 gives "knight_a,Win,3,1";
        // without a tag the underscore goes too.
        _report.AppendLine($"{hero}{tag},{result},{_battle.GetWaveIndex()},{_battle.GetSubwaveIndex()}");
        // The whole report is copied after each battle, so a run that is cut short still leaves
        // its results so far.
        _world.Device.Clipboard = _report.ToString();
        Log.Info($"Battle ended with result: {result}");
        // This comes last because the mode may run the script to its end, and Stop then logs the
        // report, which must already hold this battle.
        _currentPlayMode?.OnLevelEnd(this, isWin);
    }

    public void Stop()
    {
        _commandQueue.Clear();
        _currentPlayMode = null;
        ResetOverrides();
        // A script that never entered the auto battle scene leaves the player where they are.
        if (!_scenes.Loaded.Any(scene => scene.Name == ScenesNames.AUTO_BATTLE)) return;

        Log.Info($"Copied results to clipboard:\n{_report}");
        _flow.GoToMainMenuFromAutoBattle();
    }

    public void ResetOverrides()
    {
        MIN_CHAPTER_POWER_OVERRIDE = MAX_CHAPTER_POWER_OVERRIDE = null;
        _stats.OverridePower = false;
    }

    /// <summary>Runs commands up to the next one that plays a battle.</summary>
    public void ExecuteNextCommand()
    {
        // The finished mode has to go first, or the loop below would not run at all.
        _currentPlayMode = null;
        while (_currentPlayMode == null)
        {
            if (!_commandQueue.TryDequeue(out var command))
            {
                Log.Info("All commands completed.");
                Stop();
                return;
            }

            try
            {
                // A handler that throws before a mode is set costs only its own line: the loop
                // goes on with the next command.
                _commands[command.Name](command);
            }
            catch (Exception failure)
            {
                Log.Error($"Error executing '{command.Name}' at line {command.Line}: {failure.Message}");
            }
        }
    }

    public void StartBattle()
    {
        _chapters.SetIsChapterLevelInProgress(false);
        _flow.GoToAutoBattleSceneLoader();
    }

    public void SelectChapter(int chapter)
    {
        _chapters.SetSelectedChapterLevel(chapter);
        Log.Info($"Set chapter to: {chapter}");
    }

    static string Complain(Command unknown) => $"Unknown command '{unknown.Name}' at line {unknown.Line}";

    void Play(IAutoPlayMode mode)
    {
        // Set before the level starts, so that OnBattleEnded finds the mode; it is also what ends
        // the loop in ExecuteNextCommand.
        _currentPlayMode = mode;
        mode.StartLevel(this);
    }
}
