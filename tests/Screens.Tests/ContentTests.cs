/*
 * Loads the whole content folder against the program's real services and expects the validator to
 * find no problems.
 */
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Templates;

namespace Brimvale.Screens.Tests;

public sealed class ContentTests
{
    [Fact]
    public void EveryTemplateSceneAndDataFileLoads()
    {
        using var world = new World();
        var catalog = new ContentCatalog(ContentFolder.Locate());
        using var services = ProgramContainer.Create(world, catalog);

        var problems = ContentValidator.FindProblems(catalog, services);

        // The messages are joined so that one failed run lists all problems.
        Assert.True(problems.Count == 0, string.Join('\n', problems.Select(problem => problem.Message)));
    }
}
