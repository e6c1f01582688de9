namespace Lamplight.Desktop; static class Program { static void Main() { } }
