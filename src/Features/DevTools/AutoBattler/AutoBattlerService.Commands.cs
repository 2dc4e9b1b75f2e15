/*
 * Maps each word of a script to the handler that carries it out. Handlers read their arguments
 * through Word and Number, which throw a refusal when one is missing or malformed, and then change
 * the hero, gear, chapter or tutorial state through the game's services. SetSkillSelectionPolicy,
 * AddTag and the power commands set values that outlast the command itself, so the order of lines
 * in a script matters: the settings belong before the command that starts play.
 */
using System.Globalization;
using Brimvale.Common.Analytics;
using Brimvale.Common.Heroes;
using static Brimvale.Features.AutoBattler.ScriptParser;

namespace Brimvale.Features.AutoBattler;

// The words of a script. A command that fails is logged with its line, and the script goes on.
public sealed partial class AutoBattlerService
{
    const int LastPerkIndex = 2;

    /// <summary>
    /// Looked up at each use, so it follows a SetHero earlier in the script. Throws when no hero is
    /// equipped.
    /// </summary>
    IHeroServiceItem Hero => _heroes.GetHeroServiceItem(_chapters.GetEquippedHeroId()) ?? throw Refusal("No hero is currently equipped");

    /// <summary>
    /// Words match without regard to case. StartLevel is the same as PlayBatch with 1.
    /// </summary>
    Dictionary<string, Action<Command>> CreateCommands() => new(StringComparer.OrdinalIgnoreCase)
    {
        ["SetHero"] = SetHero,
        ["SetHeroLevel"] = SetHeroLevel,
        ["SetHeroPower"] = SetHeroPower,
        ["SetChapterPower"] = SetChapterPower,
        ["SetSkillSelectionPolicy"] = command => _skillSelectionPolicy = Number(command, "Invalid skill selection policy"),
        ["StartLevel"] = _ => Play(new AutoPlayBatchMode(1, Log)),
        ["SetHeroSkill"] = command => SetPerk(EHeroPerkType.Skill, Number(command, "Invalid skill index")),
        ["SetHeroTalent"] = command => SetPerk(EHeroPerkType.Talent, Number(command, "Invalid talent index")),
        ["ResetHeroPerks"] = _ => ResetHeroPerks(),
        ["SetGear"] = SetGear,
        ["ResetGear"] = _ => ResetGear(),
        ["SetBlueStar"] = SetBlueStar,
        ["PlayBatch"] = command => Play(new AutoPlayBatchMode(Number(command, "Invalid batch iterations"), Log)),
        ["PlayFromStart"] = _ => Play(new AutoPlayFromStartMode(Log)),
        ["SetChapter"] = SetChapter,
        ["SetStageInfo"] = SetStageInfo,
        ["CompleteTutorials"] = _ => CompleteTutorials(),
        ["AddTag"] = command => _batchTag = Word(command, "Missing prefix"),
        ["Log"] = command => Log.Info($"Running test: {Word(command, "Missing test name")}"),
    };

    /// <summary>
    /// Returns the exception without throwing it, so that callers can write it after throw inside
    /// an expression.
    /// </summary>
    static ArgumentException Refusal(string message) => new(message);

    /// <summary>
    /// Takes the first argument and ignores further ones. An argument that is present but empty
    /// passes.
    /// </summary>
    static string Word(Command command, string complaint) =>
        command.Args.Count > 0 ? command.Args[0] : throw Refusal($"{complaint} at line {command.Line}");

    static int Number(Command command, string complaint, int index = 0)
    {
        // A missing argument comes back as null and fails like bad text. Only digits with an
        // optional leading sign are accepted: "-3" passes, so callers check the range, while
        // "2.5", "1,000" and numbers beyond int are refused.
        var isNumber = int.TryParse(command.Args.ElementAtOrDefault(index), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture,
            out var number);
        return isNumber ? number : throw Refusal($"{complaint} at line {command.Line}");
    }

    void SetHero(Command command)
    {
        var id = Word(command, "Missing hero id");
        if (id == "") throw Refusal("Hero ID cannot be null or empty");
        var hero = _heroes.GetHeroServiceItem(id) ?? throw Refusal($"There is no hero '{id}'");
        // A locked hero is unlocked before it is equipped.
        if (!hero.IsUnlocked()) hero.Unlock();
        _chapters.EquipHero(id);
        Log.Info($"Equipped hero: {id}");
    }

    void SetHeroLevel(Command command)
    {
        var level = Number(command, "Invalid hero level");
        if (level < 1) throw Refusal("Hero level must be greater than 0");
        // A level above the maximum is capped: 80 with a maximum of 50 sets 50. The log then reads
        // the level back from the hero.
        Hero.SetLevel(Math.Min(level, Hero.GetMaxLevel()));
        Log.Info($"Set hero {Hero.GetDefinitionId()} level to: {Hero.GetLevel()}");
    }

    /// <summary>
    /// The number is a percentage: 150 becomes 1.5. The cast comes before the division, which would
    /// otherwise drop the fraction.
    /// </summary>
    void SetHeroPower(Command command) =>
        (_stats.HeroPower, _stats.OverridePower) = ((BigFloat)Number(command, "Invalid hero power") / 100, true);

    void SetChapterPower(Command command)
    {
        const string Complaint = "Invalid chapter power";
        if (command.Args.Count > 2) throw Refusal($"{Complaint} at line {command.Line}");
        var least = Number(command, Complaint);
        // One number serves as both ends of the range: "80" means 80 to 80, "80 120" means 80 to
        // 120.
        var most = command.Args.Count > 1 ? Number(command, "Invalid chapter max power", index: 1) : least;
        if (least < 1 || most < 1) throw Refusal($"{Complaint} at line {command.Line}");
        (MIN_CHAPTER_POWER_OVERRIDE, MAX_CHAPTER_POWER_OVERRIDE) = (least, most);
        Log.Info($"[AutoBattler] Chapter Power override set: {least} - {most}");
    }

    /// <summary>
    /// The index counts from 0 among the hero's perks of this type, not among all its perks.
    /// </summary>
    void SetPerk(EHeroPerkType type, int index)
    {
        if (index > LastPerkIndex) throw Refusal("Skill index must be less than or equal to 2");
        var perks = Hero.GetPerks().Where(perk => perk.GetPerkDefinition().GetPerkType() == type).ToList();
        if (perks.Count == 0)
        {
            Log.Warning("No skill perks found for the equipped hero.");
            return;
        }
        var perk = perks[index];
        // A perk not yet owned is acquired first, then equipped.
        if (!perk.IsAcquired()) perk.AcquirePerk();
        perk.EquipPerk();
    }

    void ResetHeroPerks()
    {
        foreach (var perk in Hero.GetPerks().Where(perk => perk.IsEquipped()))
        {
            // Perks of other types stay equipped.
            if (perk.GetPerkDefinition().GetPerkType() is EHeroPerkType.Talent or EHeroPerkType.Skill) perk.UnequipPerk();
        }
        foreach (var node in Hero.GetTreePerks()) node.ForgetPerk();
    }

    void SetGear(Command command)
    {
        var id = Word(command, "Missing gear id");
        // Stops here because an empty text is contained in every id, and all gear would be
        // equipped.
        if (string.IsNullOrWhiteSpace(id)) return;

        var rarity = _gear.AllRarityDefinitions[0].GetDefinitionId();
        foreach (var piece in _gear.RegularGearDefinitions)
        {
            // Claims one of each regular piece at the first listed rarity, so that there is
            // something to equip. Each run of the command claims them again.
            _rewards.CreateSpecificGearReward(piece.GetDefinitionId(), rarity)
                .Claim(EAnalyticsPlacementType.undefined, EAnalyticsRewardSourceType.gameplay);
        }
        // Equips every owned item whose id contains the text, case included, so part of an id is
        // enough and can match several. The list is copied first, so equipping cannot disturb the
        // loop.
        foreach (var item in _gear.AllItems.Where(item => item.Definition.GetDefinitionId().Contains(id)).ToList()) _gear.EquipItem(item);
    }

    void ResetGear()
    {
        // Works on a copy, from the last item to the first, since unequipping may change the
        // collection it reads.
        foreach (var item in _gear.EquippedItems.Reverse().ToList()) _gear.UnequipItem(item);
    }

    void SetBlueStar(Command command)
    {
        var stars = Number(command, "Invalid blue star level");
        if (stars < 0) throw Refusal("Blue star level must be 0 or greater");
        // Replaces the amount and does not add to it; 0 clears it.
        _blueStars.SetAmount(stars);
    }

    void SetChapter(Command command)
    {
        const string Complaint = "Invalid chapter number";
        var chapter = Number(command, Complaint);
        // Chapters are numbered from 1 in a script.
        if (chapter < 1) throw Refusal($"{Complaint} at line {command.Line}");
        SelectChapter(chapter);
    }

    void SetStageInfo(Command command)
    {
        // Called only for its check: a missing path is still refused, though the command changes
        // nothing.
        Word(command, "Missing stage info path");
        Log.Info("This command is not supported in runtime builds");
    }

    void CompleteTutorials()
    {
        // Besides completed lessons, the list holds the switches that show the season pass and
        // unlock the Pantheon. A new tutorial must be added here for the command to cover it.
        Action<bool>[] lessons =
        [
            _tutorial.SetIsBountyRoadCompleted, _tutorial.SetIsCardUpgradeCompleted, _tutorial.SetIsDailyGiftCompleted,
            _tutorial.SetIsGearCompleted, _tutorial.SetIsGuildCompleted, _tutorial.SetIsHeroesCompleted, _tutorial.SetIsMiningCompleted,
            _tutorial.SetIsPetsCompleted, _tutorial.SetIsPlayChapterCompleted, _tutorial.SetIsSeasonPassCompleted,
            _tutorial.SetIsShopCompleted, _tutorial.SetIsSkinsCompleted, _tutorial.SetShowSeasonPass, _tutorial.SetIsJokersCompleted,
            _tutorial.SetIsSGearEnhancementIntroCompleted, _tutorial.SetIsSpeedBoostTutorialCompleted,
            _tutorial.SetPantheonStartCollectingStarsCompleted, _tutorial.SetIsPantheonUnlockedByYellowStars,
            _tutorial.SetPantheonIntroCompleted, _tutorial.SetPantheonEnterGameplayCompleted, _tutorial.SetPantheonGameplayCompleted,
            _tutorial.SetPantheonArmoryCompleted,
        ];
        foreach (var complete in lessons) complete(true);
    }
}
