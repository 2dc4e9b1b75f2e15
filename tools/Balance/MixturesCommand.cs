/*
 * Plays one chapter for each seed with a randomly mixed hero and reports the mixtures that break
 * something. Run draws hero and chapter; Play draws gear, pets and cards from the same
 * SeededRandom, starts the battle and lets a NumbersWatch look on while an AutoPlayer plays. Play
 * returns the build as text, with either the chapter's result, the first fault seen or the message
 * of an exception. Losing the chapter is no failure.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Cheats;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Gear;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Pets;
using Brimvale.Common.SkillCards;
using Brimvale.Core.Constants;
using Brimvale.Engine;
using Brimvale.Engine.Templates;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.Units;
using Brimvale.Testing;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Balance;

/// <summary>Looks for what breaks when much comes together: pieces of all sets, pets, and many cards at top level.</summary>
public static class MixturesCommand
{
    public const string Usage = """
        mixtures 10-80 [--hero Nova,Hald|all] [--runs 50] [--seed 1] [--threads N] [--each]
                                    plays chapters in mixed S-grade gear, with five pets and cards that the hero gets for nothing,
                                    and prints numbers that can't be, turns without end and errors
        """;

    const int PetLevel = 60;
    const int GiftedCards = 24;

    public static int Run(string[] arguments, TextWriter output)
    {
        if (ChapterOptions.Parse(arguments) is not { } options)
        {
            output.WriteLine(Usage);
            return 2;
        }

        var content = ContentCatalog.Of(ContentFolder.Locate());
        var (played, failures) = (0, 0);
        var threads = new ParallelOptions { MaxDegreeOfParallelism = options.Threads };
        // Seeds count up from --seed, so --seed 7 --runs 1 plays seed 7 alone. To repeat a
        // mixture, the heroes and chapters must be the same as well, since both are picked from
        // those lists.
        Parallel.ForEach(Enumerable.Range(options.Seed, options.Runs), threads, seed =>
        {
            // All draws of a mixture come from this one generator in a fixed order, so a draw
            // added or moved changes what later draws give for the same seed.
            var random = new SeededRandom(seed);
            var (hero, chapter) = (random.Pick(options.Heroes), random.Pick(options.Chapters));
            var (build, result) = Play(hero, chapter, seed, random, content);
            // Many threads count at once, and a plain ++ could lose some. They also write to the
            // output at once, so it has to be a writer that allows this, as Console.Out does.
            Interlocked.Increment(ref played);
            // A finished chapter is known by its text, which begins with the name of the record
            // ChapterResult. Rename that type without changing this word and every mixture counts
            // as wrong.
            var isWrong = !result.StartsWith("ChapterResult", StringComparison.Ordinal);
            if (isWrong) Interlocked.Increment(ref failures);
            if (isWrong || options.PrintsEachRun) output.WriteLine($"seed {seed}, {hero} in chapter {chapter} with {build}: {result}");
        });
        output.WriteLine($"{failures} of {played} mixtures went wrong");
        return failures == 0 ? 0 : 1;
    }

    static (string Build, string Result) Play(string hero, int chapter, int seed, SeededRandom random, ContentCatalog content)
    {
        // Declared outside the try and extended step by step, so that a failure still reports the
        // pieces put on before it.
        var build = "";
        try
        {
            using var game = new TestGame(seed, content: content).AtChapter(chapter, hero: hero, gear: "hive");
            var gear = game.Get<IGearService>();
            // Each slot draws its set anew, so pieces of different sets come together.
            foreach (var slot in Enum.GetValues<GearSlotType>())
            {
                var set = random.Pick(gear.AllSetDefinitions);
                var piece = gear.AddSGradeItem(gear.GetSGradeDefinitionForSetAndSlot(set, slot));
                for (var left = random.Next(4); left > 0; left--) gear.IncreaseSGradeItemEnchantmentLevel(piece);
                gear.EquipItem(piece);
                build += $"{piece.SGradeDefinition.GetDefinitionId()}+{piece.SGradeEnchantmentLevel} ";
            }

            game.Get<IPetsSummonCheatsService>().LevelUpToMaxPetsSummonLevel();
            // ToList makes a copy that can be shuffled. Zip then gives each slot the next pet and
            // stops when either slots or pets run out.
            var pets = game.Get<IPetsService>().AllPets.ToList();
            random.Shuffle(pets);
            foreach (var (slot, pet) in game.Get<IPetsService>().AllSlots.Zip(pets))
            {
                slot.EquipPet(game.OwnPet(pet.PetDefinition.GetDefinitionId(), PetLevel));
                build += pet.PetDefinition.GetDefinitionId() + " ";
            }
            // Gear, pets and card levels are all settled before the battle scene is loaded.
            foreach (var card in game.Get<ICardUpgradeService>().GetAllItems()) card.SetLevel(card.GetMaxLevel());

            game.Get<IGameFlowService>().GoToBattleSceneLoader();
            using var player = new AutoPlayer(game, seed) { PicksAtRandom = true };
            // Until the battle has its UnitsContainer, the count is null, and null > 0 is false,
            // so play goes on until the hero is there.
            player.PlayUntil(() => game.Scene == ScenesNames.BATTLE && game.World.Find<UnitsContainer>()?.PlayerUnits.Count > 0);
            for (var card = 0; card < GiftedCards; card++) build += Give(game.Get<PlayerSkills>(), random) + " ";
            // So that fights last long enough for everything to happen, and lives are lost.
            foreach (var stat in (StatAttribute[])[SA.Attack, SA.Health, SA.Defense])
                game.World.Find<UnitsContainer>()!.PlayerUnits[0].Stats.AddModifier(stat, -random.Range(0f, 98f), StatModType.PercentMult);
            // The watch must come after the gifts and the weakening, because it takes the attack
            // it finds as its base, and before PlayChapter, or it would miss the fight.
            var watch = new NumbersWatch(game);
            var result = player.PlayChapter();
            // A fault doesn't stop the chapter; it replaces the result here, at the end.
            return (build, watch.Fault ?? $"{result with { Cards = "" }}, {watch}");
        }
        catch (Exception failure) when (failure is InvalidOperationException or TimeoutException)
        {
            return (build, failure.Message);
        }
    }

    static string Give(PlayerSkills skills, SeededRandom random)
    {
        // The choice is asked for anew before each gift. If nothing is on offer, the gift is
        // skipped, so a hero may get fewer than 24 cards.
        if (skills.GetSkillSelectionData().AllAvailableSkills is not { Count: > 0 } cards) return "";

        var card = random.Pick(cards);
        skills.BuySkills(new BuySkillsData([card], BallsToPay: 0));
        return card.GetDefinitionId();
    }
}
