using Brimvale.Common.Pantheon;
using Brimvale.Engine.Definitions;

namespace Brimvale.Battle.Tests.Promises;

public sealed class TroopTraitTests
{
    /// <summary>The league's troops only tell their traits; what they can do stands with the enemies.</summary>
    [Fact]
    public void TroopsDoWhatTheirTraitsSay()
    {
        using var arena = new Arena();
        var wrong =
            from troop in arena.Get<DefinitionLibrary>().All<PantheonUnitDefinition>()
            where troop.IsUnitDefinitionValid
            let enemy = troop.GetUnitDefinitionAsync().Result!
            let can = enemy.RuntimeSkills.SelectMany(skill => skill.Params).Select(each => (each.StatAttribute, each.Value))
                .Concat(troop.UnitBaseStats.Stats.Select(stat => (StatAttribute: stat.Attribute, stat.Value))).ToList()
            from trait in troop.SkillDescriptionEntries.SelectMany(entry => entry.Modifiers)
            where !can.Any(each => each.StatAttribute == trait.StatAttribute
                && (Math.Abs(each.Value) == trait.Value || Math.Abs(each.Value) * 100 == trait.Value))
            select $"{troop.Id} promises {PromiseStage.Name(trait.StatAttribute)} {trait.GetValueString()}";
        Assert.Empty(wrong);
    }
}
