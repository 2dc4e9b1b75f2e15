/*
 * Checks how definitions are read from JSON: references between them, inheritance through
 * `basedOn`, and the report for each kind of mistake. The files exist only in the catalog of a
 * `ContentWorld`. Valid data is read through a `DefinitionLibrary`, while mistakes are collected
 * by `ContentValidator` without loading anything first.
 */
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Templates;

namespace Brimvale.Engine.Tests.Templates;

public sealed class DefinitionTests
{
    [Fact]
    public void DefinitionsReferToEachOtherAndEachWorldHasItsOwn()
    {
        // The bear states only its rival and takes health, level and loot from the wolf. The two
        // name each other, so neither can be finished before the other exists. The comment line
        // inside the JSON must be accepted too.
        using var test = new ContentWorld(("data/beasts.json", """
            { "type": "ProbeBeast", "definitions": [
              // They have never got on.
              { "id": "wolf", "_health": 1.5, "Rival": "bear", "Level": { "Min": 2 }, "Loot": [{ "type": "ProbeCoins", "Amount": 3 }] },
              { "id": "bear", "basedOn": "wolf", "Rival": "wolf" }
            ] }
            """));
        var library = test.Container.Resolve<DefinitionLibrary>();

        var bear = library.Get<ProbeBeast>("bear");

        Assert.Same(bear, bear.Rival!.Rival);
        // The level gives only `Min`, so `Max` takes the record's default of 9.
        Assert.Equal((1.5f, new ProbeRange(2), 3), (bear.Health, bear.Level, ((ProbeCoins)bear.Loot[0]).Amount));
        // The order is that of the file, although the bear was asked for first.
        Assert.Equal(["wolf", "bear"], library.All<ProbeBeast>().Select(beast => beast.Id));
        // A second library on the same catalog builds its own objects, so worlds do not share
        // definitions.
        Assert.NotSame(bear, new DefinitionLibrary(test.Catalog, new Container()).Get<ProbeBeast>("bear"));
    }

    [Theory]
    [InlineData("""{ "type": "ProbeBeast", "id": "b", "_helth": 1 }""", "no field '_helth'; did you mean '_health'?")]
    [InlineData("""{ "type": "ProbeBeest", "id": "b" }""", "unknown type 'ProbeBeest'")]
    [InlineData("""{ "type": "ProbeBeast" }""", "has no \"id\"")]
    [InlineData("""{ "type": "ProbeBeast", "id": "a" }""", "is also defined in")]
    [InlineData("""{ "type": "ProbeBeast", "id": "b", "Rival": "nobody" }""", "there is no ProbeBeast 'nobody'")]
    [InlineData("""{ "type": "ProbeBeast", "id": "b", "_health": null }""", "cannot be null")]
    [InlineData("""{ "type": "ProbeBeast", "id": "b", "_health": 1, "_health": 2 }""", "written twice")]
    [InlineData("""{ "type": "ProbeBeast", "id": "b", "Loot": [{ "Amount": 1 }] }""", "says which ProbeLoot")]
    [InlineData("""{ "type": "ProbeBeast" "id": "b" }""", "unexpected character")]
    public void AMistakeNamesItsFileLineAndWord(string line, string cause)
    {
        using var test = new ContentWorld(("data/bad.json", $"[{{ \"type\": \"ProbeBeast\", \"id\": \"a\" }},\n{line}\n]"));

        var problem = Assert.Single(ContentValidator.FindProblems(test.Catalog, test.Container));

        Assert.StartsWith("content/data/bad.json(2): ", problem.Message);
        Assert.Contains(cause, problem.Cause);
    }
}
