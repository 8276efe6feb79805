System.Console.WriteLine("Gubs");
