Console.WriteLine("Oravine");
