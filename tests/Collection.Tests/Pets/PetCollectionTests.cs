/*
 * Exercises owning, feeding, refunding, equipping and describing pets, and the stats and badges
 * that follow from them, with a fresh TestGame for each test case. Tests change state through the
 * services or the OwnPet shortcut, then read it back from the same pet items. A pet's first copy
 * is used up by owning it, so CopiesAmount is one less than the copies given until levels spend
 * more. Several badge checks run the world for a moment first, so that the changes reach the
 * marks.
 */
using System.Text.RegularExpressions;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Data;
using Brimvale.Common.Localization;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.Tutorial;
using Brimvale.Features.Pets;

namespace Brimvale.Collection.Tests.Pets;

public sealed class PetCollectionTests : IDisposable
{
    readonly TestGame _game = new TestGame().SavesLoaded();

    IPetsService Pets => _game.Get<IPetsService>();
    IPetFoodService Food => _game.Get<IPetFoodService>();
    IRewardsService Rewards => _game.Get<IRewardsService>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheFirstCopyOnlyMakesThePetOwnedAndStackedRewardsGrantTheirSum()
    {
        var pip = Pets.GetPetServiceItem("Pip")!;
        List<string> heard = [];
        Pets.OnPetAcquired += _ => heard.Add("acquired");
        pip.OnPetStateChanged += () => heard.Add("state");
        pip.OnCopiesAmountChanged += () => heard.Add("copies");
        var other = Pets.GetPetServiceItem("Nib")!.PetDefinition;
        List<IReward> rewards = [Copies(pip.PetDefinition, 2), Copies(other, 0), Copies(pip.PetDefinition, 3)];

        Rewards.StackRewards(rewards);
        // The query is lazy: Claim runs when Assert.Single walks it, and walking it again would
        // claim again. Pip's 2 and 3 copies are stacked into 5 and Nib's 0 copies yield no info,
        // so one info comes out, each event is heard once and 5 - 1 = 4 copies remain.
        var infos = rewards.SelectMany(each => each.Claim(EAnalyticsPlacementType.pets_summon, EAnalyticsRewardSourceType.gameplay));

        Assert.Single(infos);
        Assert.Equal(["acquired", "state", "copies"], heard);
        Assert.Equal(4, pip.CopiesAmount);
        Assert.Equal([pip], Pets.OwnedPets);
        Assert.Null(Pets.GetPetServiceItem("Rudiv"));

        IReward Copies(IPetDefinition pet, int amount) => Rewards.CreateSpecificPetCopyReward(pet, amount);
    }

    /// <summary>
    /// These early levels cost one copy each and a rising amount of food. In the third row two
    /// levels take 5 of the 6 food; in the last, four levels take 14 of 100, and the copy and 86
    /// food left over don't buy a fifth. When nothing is affordable the callback still comes, with
    /// a failed result.
    /// </summary>
    [Theory]
    [InlineData(0, 100, 1, 0, 100)]
    [InlineData(9, 1, 1, 9, 1)]
    [InlineData(9, 6, 3, 7, 1)]
    [InlineData(5, 100, 5, 1, 86)]
    public void FeedingAllBuysTheLevelsThatCopiesAndFoodBothPayFor(int copies, int food, int level, int copiesLeft, int foodLeft)
    {
        var pip = Pets.GetPetServiceItem("Pip")!;
        // The extra copy is the one that makes Pip owned.
        pip.AddCopies(copies + 1);
        Food.SetAmount(food);
        PurchaseResult? result = null;

        pip.TryLevelUpMaxAffordable(outcome => result = outcome);

        Assert.Equal((level > 1, level, copiesLeft, foodLeft), (result!.HasSucceeded, pip.Level, pip.CopiesAmount, (int)Food.Amount));
    }

    [Fact]
    public void StartingOverReturnsEverythingButRemembersTheHighestLevel()
    {
        var pip = _game.OwnPet("Pip", level: 4);

        // TryRefund gives everything back at once; only the reading of its infos is lazy. Three
        // copies and 9 food are what the climb from level 1 to 4 costs, so they are exactly enough
        // to repeat it below.
        var returned = pip.TryRefund()!.Cast<IAmountRewardInfo>().Select(info => (int)info.GetAmount());

        Assert.Equal([3, 9], returned);
        Assert.Equal((1, 4, 3, 9L), (pip.Level, pip.HighestLevel, pip.CopiesAmount, Food.Amount));
        // At level 1 there is nothing to give back, which null reports.
        Assert.Null(pip.TryRefund());
        pip.TryLevelUpMaxAffordable(null);
        Assert.Equal((4, 4), (pip.Level, pip.HighestLevel));
    }

    [Fact]
    public void EveryPetCanBeFedToTheLastLevelAndTellsOfEachStepInEveryLanguage()
    {
        var texts = _game.Get<ILocalizationService>();
        foreach (var pet in Pets.AllPets)
        {
            _game.OwnPet(pet.PetDefinition.GetDefinitionId(), level: 100);
            // OwnPet has already brought the pet to level 100, so this call must return without
            // using its callback.
            pet.TryLevelUp(_ => Assert.Fail("Nobody is called back at the last level."));
        }

        foreach (var language in Enum.GetValues<LanguageCode>().Where(code => code != LanguageCode.Undefined))
        {
            texts.SetCurrentLanguageCode(language);
            foreach (var pet in Pets.AllPets)
            {
                // Five distinct texts prove that each of these levels changes the skill's
                // description. A brace in the passive's text would be a placeholder that never got
                // its value.
                var steps = ((int[])[1, 20, 40, 60, 80]).Select(level => pet.GetSkillDescriptionForLevel(texts, level, Color.White));
                Assert.Equal(5, steps.Distinct().Count());
                Assert.DoesNotContain("{", pet.GetPassiveDescriptionForLevel(texts, 100, Color.White));
            }
        }

        _game.ThrowOnErrors();
    }

    /// <summary>
    /// Levels 39 and 40 lie on either side of the step that gives Burr a second line, while Huff at
    /// 100 has the sting worked into a single line.
    /// </summary>
    [Theory]
    [InlineData("Burr", 39, "Every 3 turns, bumps into the nearest enemy three times for 75% of your attack in all.")]
    [InlineData("Burr", 40, "Every 3 turns, bumps into the nearest enemy three times for 75% of your attack in all.\n"
        + "50% chance that a quill stays in: 30% of your attack for 2 turns.")]
    [InlineData("Huff", 100,
        "Every 2 turns, blows soapy bubbles for 95% of your attack. 50% chance that they sting for another 30% for 2 turns.")]
    public void ASkillsTextGainsALineOrIsReplaced(string id, int level, string expected)
    {
        var text = Pets.GetPetServiceItem(id)!.GetSkillDescriptionForLevel(_game.Get<ILocalizationService>(), level, Color.White);

        // Without the tags only words and numbers are compared. The lazy pattern stops at the
        // nearest closing bracket; a greedy one would swallow the words between the first and last
        // tag of a line.
        Assert.Equal(expected, Regex.Replace(text, "<.*?>", ""));
    }

    [Fact]
    public void APetIsInOneSlotAtMostAndLockedSlotsTakeNone()
    {
        var (pip, nib, earl) = (_game.OwnPet("Pip"), _game.OwnPet("Nib"), _game.OwnPet("Earl"));
        // Slot 1 is still locked, so the call leaves the team empty and doesn't throw.
        Pets.GetSlotServiceItem(1).EquipPet(pip);
        Assert.Empty(Pets.EquippedPets);

        var opened = 0;
        Pets.OnAnyPetSlotUnlocked += () => opened++;
        _game.Get<Common.Cheats.IPetsSummonCheatsService>().LevelUpToMaxPetsSummonLevel();
        Pets.GetSlotServiceItem(0).EquipPet(nib);
        Pets.GetSlotServiceItem(1).EquipPet(pip);
        // Equipped pets sort first, in slot order, and Earl follows as owned but not equipped.
        Assert.Equal([nib, pip, earl], Pets.SortPetItems(Pets.AllPets).Take(3));
        // Pip leaves slot 1 and pushes Nib out of slot 0. This is no swap: Nib doesn't move to the
        // slot that Pip left.
        Pets.GetSlotServiceItem(0).EquipPet(pip);

        Assert.Equal(2, opened);
        Assert.Equal([pip], Pets.EquippedPets);
        Assert.False(nib.IsEquipped);
    }

    [Fact]
    public void TheTeamsStatsRiseWithItsLevelsAndWithThePassivesOfThoseAtHome()
    {
        using var hero = new MetaStatsContainer();
        hero.RegisterProvider(Pets.MetaStatsProvider);
        // Measured before anyone is equipped, so that the differences below hold only what the
        // pets add.
        var bare = Stat(SA.Attack);
        Pets.AllSlots[0].EquipPet(_game.OwnPet("Pip"));
        Assert.Equal(0.15f, Stat(SA.Attack) - bare, 0.0001f);

        _game.OwnPet("Pip", level: 11);
        // Button is owned but not equipped, so only passives can count for the team. The expected
        // gain is 0.15 * 2.15 = 0.3225.
        _game.OwnPet("Button", level: 20);

        // Ten levels, his own passive of level 5, and Button's of levels 5 and 20.
        Assert.Equal(0.15f * 2.15f, Stat(SA.Attack) - bare, 0.0001f);
        Assert.True(_game.Get<IPetsPowerService>().GetPetsPower() > 0);

        float Stat(StatAttribute attribute) => (float)hero.GetRuntimeStatsContainer()[attribute];
    }

    [Fact]
    public void BadgesWaitForThePetsLevelAndFollowEggsSlotsAndFood()
    {
        var badges = _game.Get<IPetNotificationsService>();
        _game.Get<IPetEggsService>().SetAmount(3);
        // Three eggs are enough, as the check after the unlock shows. Until then the feature's
        // level and tutorial hold back both the badge and the reward.
        Assert.False(badges.SummonAvailable || Rewards.CreatePetEggsReward(1).IsAvailable());

        var levels = _game.Get<IPlayerLevelService>();
        levels.SetPlayerLevel(levels.GetFeatureUnlockLevel(FeatureEnum.Pets));
        _game.Get<ITutorialService>().SetIsPetsCompleted(true);
        Assert.True(badges.SummonAvailableRevamp && Rewards.CreatePetEggsReward(1).IsAvailable());
        // Two eggs are too few, so closing the panel leaves no summon badge behind.
        _game.Get<IPetEggsService>().SetAmount(2);
        badges.ProcessPetsPanelClosed();
        Assert.False(badges.SummonAvailable || badges.SummonAvailableRevamp);

        var pip = _game.OwnPet("Pip");
        Assert.True(badges.EquipSlotAvailable);
        pip.AddCopies(1);
        Food.SetAmount(50);
        _game.World.Run(0.1f);
        // The copy and the food would pay for a level, but a pet outside the team gets no mark.
        Assert.False(badges.GetPetNotificationStatesProvider(pip)!.AnyNotificationActive);

        Pets.AllSlots[0].EquipPet(pip);
        _game.World.Run(0.1f);
        Assert.False(badges.EquipSlotAvailable);
        // This same object is read again at the end, so it has to follow the builds that are
        // replaced in between.
        var marks = badges.GetPetNotificationStatesProvider(pip)!;
        Assert.True(marks is { LevelUpAvailable: true, BuildAvailable: false });

        // A merge brings new builds under marks that are on the screen.
        var saved = _game.Get<IDataHandler>().GetRepositories().First(each => each.GetDataToLoad() is PetsBuildData);
        saved.OnDataFound(saved.GetDataToLoad());
        // Thirty stones are the price of one plain roll and light the build mark; having no food
        // puts out the level mark.
        _game.Get<ISpiritStonesService>().SetAmount(30);
        Food.SetAmount(0);
        _game.World.Run(0.1f);
        Assert.True(marks is { LevelUpAvailable: false, BuildAvailable: true });
    }
}
