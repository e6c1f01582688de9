/*
 * Stores 64 arrays of 0 to 63,000 bytes in parallel and reads each back twice, so that reading
 * must not use them up.
 */
namespace Lamplight.Desktop.Tests;

public sealed class AtticTests
{
    [Fact]
    public void What_was_brought_there_at_the_same_time_comes_back_whole()
    {
        var stored = new Func<byte[]>[64];
        Parallel.For(0, stored.Length, i => stored[i] = Attic.Store(Thing(i)));
        for (var time = 0; time < 2; time++)
            Parallel.For(0, stored.Length, i => Assert.Equal(Thing(i), stored[i]()));

        static byte[] Thing(int number) => [.. Enumerable.Repeat((byte)number, number * 1000)];
    }
}
