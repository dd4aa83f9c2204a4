/*
 * Checks that StartOptions.Parse refuses an option whose value is absent, empty or itself an
 * option, with a message that begins with the option's name.
 */
namespace Mislaid.Desktop.Tests;

public class StartOptionsTests
{
    [Theory]
    [InlineData("--data")]
    [InlineData("--data", "")]
    [InlineData("--data", "--offline")]
    [InlineData("--screenshot", "--software")]
    public void An_option_without_its_value_is_refused(params string[] options) =>
        Assert.StartsWith($"{options[0]} needs a value", Assert.Throws<StartException>(() => StartOptions.Parse(options)).Message);
}
